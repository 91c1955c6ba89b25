import { configuration } from '@/platform/configuration';
import { escapeHtml } from '@/ui/text/richText';

// These functions return HTML that users paste into their own pages. They escape the board's URL, because the board may
// be on another host, whose URLs can't be trusted.

const frameStyle =
  'border:1px solid rgba(0,0,0,0.1);border-radius:2px;box-sizing:border-box;overflow:hidden;position:relative;';

/** Returns the HTML that embeds the whole board at the full width of the page. */
export function embedCode(address: string): string {
  const home = `https://${configuration.rootHost}?ref=embed`;
  const badge = `https://${configuration.staticHost}/assets/made_with_corkel.png`;
  return [
    `<div class="corkel-embed" style="${frameStyle}width:100%;background:#F4F4F4">`,
    '<p style="padding:0;margin:0">',
    `<iframe src="${escapeHtml(address)}" frameborder="0" allow="camera;microphone;geolocation" style="width:100%;height:608px;display:block;padding:0;margin:0"></iframe>`,
    '</p>',
    '<div style="padding:8px;text-align:right;margin:0;">',
    `<a href="${home}" style="padding:0;margin:0;border:none;display:block;line-height:1;height:16px" target="_blank">`,
    `<img src="${badge}" width="86" height="16" style="padding:0;margin:0;background:none;border:none;display:inline;box-shadow:none" alt="Made with Corkel">`,
    '</a></div></div>',
  ].join('');
}

/** Returns the HTML that embeds a preview card with a link to the board. */
export const embedCard = (address: string): string =>
  [
    `<div class="corkel-embed" style="${frameStyle}width:480px;height:352px;max-width:100%">`,
    `<iframe src="${escapeHtml(address)}" style="width:100%;height:100%;display:block;padding:0;margin:0" frameborder="0"></iframe>`,
    '</div>',
  ].join('');
