import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Translation } from '@/i18n/runtime';
import { blogNoteText, blogQuestionText } from '@/i18n/texts';
import type { Wall } from '@/records/Wall';
import { useScrollShadow } from '@/ui/legacy/onScrollShadow';
import { PanelContainer } from '@/ui/legacy/PanelContainer';
import { SectionHeader, SectionPadding, TextButton } from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { ScrollView, View } from '@/ui/primitives';
import { copyText } from '../copyText';
import { embedCard, embedCode } from './embedCode';

type EmbedPanelProps = {
  corkel?: Wall;
  close: () => void;
  pushAnimation?: boolean;
  child?: boolean;
};

export function EmbedPanel({ corkel, ...frame }: EmbedPanelProps) {
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { hasShadow, scrollProps } = useScrollShadow();

  return (
    <PanelContainer {...frame} title={__('Embed')} shadow={hasShadow}>
      <ScrollView {...scrollProps} contentContainerStyle={{ paddingBottom: bottom }}>
        {getStrings(__, corkel?.links).map(({ header, ...section }) => (
          <Fragment key={header}>
            <SectionHeader text={header} />
            <SectionPadding />
            <Section data={section} />
            <SectionPadding />
          </Fragment>
        ))}
      </ScrollView>
    </PanelContainer>
  );
}

type SectionStrings = { info: string; main: string; copy: string };

function getStrings(
  __: Translation['__'],
  links: Partial<Wall['links']> = {},
): (SectionStrings & { header: string })[] {
  const { permanent = '', doodle = '', preview_embed: card = '' } = links;
  const pasteCode = __(
    'Copy and paste this code in the text editor of your blog or HTML of your website.',
  );
  return [
    {
      header: __('Full embed'),
      info: __(
        'A fully functional corkel that fits the dimensions of your webpage or blog. Visitors can post, remake, and share from here.',
      ),
      main: pasteCode,
      copy: embedCode(permanent),
    },
    {
      header: __(blogQuestionText),
      info: __(blogNoteText),
      main: __(
        'Just paste the corkel URL in the post and the corkel will be embedded automatically.',
      ),
      copy: doodle,
    },
    {
      header: __('Preview card embed'),
      info: __(
        'A preview image that shows the title, owner, and up to three images from the corkel. Clicking the image opens the corkel in a new browser window.',
      ),
      main: pasteCode,
      copy: embedCard(card),
    },
  ];
}

function Section({ data: { info, main, copy } }: { data: SectionStrings }) {
  const { __ } = useTranslation();
  return (
    <View className="px-4 py-2 gap-3" style={{ backgroundColor: UIColor.white }}>
      <Text style={styles.info}>{info}</Text>
      <Text style={styles.main}>{main}</Text>
      <Text style={styles.code}>{copy}</Text>
      <View className="flex-row-natural -ms-4">
        <TextButton
          text={__('Copy')}
          action={() => void copyText(copy, __('Link copied to clipboard'))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  info: { color: UIColor.caption, fontSize: 11 },
  main: { color: UIColor.body, fontSize: 13 },
  // Code is written from left to right in every language.
  code: {
    color: UIColor.body,
    fontFamily: 'RobotoMono-Regular',
    fontSize: 11,
    textAlign: 'left',
    writingDirection: 'ltr',
  },
});
