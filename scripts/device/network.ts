import { seedPassword } from '../../service/data/users';
import type { HttpReply, HttpRequest } from './inside/hostFunctions';

/** Simulates the phone's network. Sends the requests for all hosts to the stand-in service. */
export class Network {
  constructor(private service: string) {}

  private toGatewayUrl(address: string) {
    const { host, pathname, search } = new URL(address);
    return `${this.service}/_/${host}${pathname}${search}`;
  }

  async request({ method, url, headers, redirect, body, parts }: HttpRequest): Promise<HttpReply> {
    // Don't send the app's values for these headers, because the phone sets them itself.
    const own = /^(transfer-encoding|content-length|connection)$/i;
    const sent = new Headers([...headers].filter(([name]) => !own.test(name)));
    if (parts) sent.delete('content-type');
    try {
      const reply = await fetch(this.toGatewayUrl(url), {
        method,
        redirect,
        headers: sent,
        body: parts ? formOf(parts) : /^(GET|HEAD)$/i.test(method) ? undefined : (body as BodyInit),
      });
      const bytes = new Uint8Array(await reply.arrayBuffer());
      return { status: reply.status, url, headers: [...reply.headers], bytes };
    } catch (error) {
      return { error: String((error as Error).cause ?? error) };
    }
  }

  /** Opens a page in the browser, and signs in if the page asks for it. Returns the link that leads back to the app. */
  async browse(address: string, email: string): Promise<string | null> {
    const url = this.toGatewayUrl(address);
    const page = await (await fetch(url)).text();
    const action = /<form[^>]*action="([^"]*)"/.exec(page)?.[1];
    if (!action) return null;
    const reply = await fetch(new URL(action.replaceAll('&amp;', '&'), url), {
      method: 'POST',
      redirect: 'manual',
      body: new URLSearchParams({ email, password: seedPassword }),
    });
    return reply.headers.get('location');
  }
}

function formOf(parts: NonNullable<HttpRequest['parts']>) {
  const form = new FormData();
  for (const { fieldName, headers, content } of parts) {
    const name = /filename="([^"]*)"/.exec(headers['content-disposition'] ?? '')?.[1];
    if (typeof content === 'string') form.append(fieldName, content);
    else
      form.append(
        fieldName,
        new Blob([content as BlobPart], { type: headers['content-type'] }),
        name,
      );
  }
  return form;
}
