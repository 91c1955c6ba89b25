import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  fetchToolRegistration,
  readToolRegistration,
  type ToolRegistration,
} from '@/api/boards/toolRegistration';
import { accepted } from '@/api/replies/accepted';
import { useApiClient } from '@/core/rest/ApiClientProvider';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import { useScrollShadow } from '@/ui/legacy/onScrollShadow';
import { PanelContainer } from '@/ui/legacy/PanelContainer';
import {
  Divider,
  SectionHeader,
  SectionPadding,
  SectionSpacer,
  SelectButton,
} from '@/ui/legacy/panelForm';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { Pressable, ScrollView } from '@/ui/primitives';
import { innerFocusRing } from '@/ui/useFocusRing';
import { copyText } from '../copyText';

type LMSPanelProps = { corkel: Wall; close: () => void; pushAnimation?: boolean; child?: boolean };

/** What a teacher enters in a learning platform to open the board from there. */
export function LMSPanel({ corkel, ...frame }: LMSPanelProps) {
  const { __ } = useTranslation();
  const { hasShadow, scrolling } = useScrollShadow();
  const tool = useToolRegistration(corkel.id);
  const [hasOwnCopies, setHasOwnCopies] = useState(false);
  const { default: forEveryone, remake: forOwnCopies } = tool?.custom_parameters ?? {};

  return (
    <PanelContainer {...frame} title={__('Add to LMS')} shadow={hasShadow}>
      <ScrollView {...scrolling}>
        <SectionHeader text={__('Behavior')} />
        <SectionPadding />
        <SelectButton
          selected={!hasOwnCopies}
          action={() => setHasOwnCopies(false)}
          text={__('Everyone works on this corkel.')}
        />
        <SelectButton
          selected={hasOwnCopies}
          action={() => setHasOwnCopies(true)}
          text={__('Everyone works on their own copy of this corkel.')}
        />
        <SectionPadding />
        <SectionHeader text={__('Enter the following information in your LMS')} />
        <SectionPadding />
        <Cell text={__('(Secure) Launch/Tool URL')} link={tool?.callback_url} />
        <Cell text={__('Consumer key')} link={tool?.consumer_key} />
        <Cell text={__('Shared secret')} link={tool?.shared_secret} />
        <Cell text={__('Icon URL')} link={tool?.icon_url} />
        <Cell text={__('Custom parameters')} link={hasOwnCopies ? forOwnCopies : forEveryone} />
        <SectionPadding />
        <SectionSpacer />
      </ScrollView>
    </PanelContainer>
  );
}

/** Asked for once, and forgotten with the panel: it holds a secret. */
function useToolRegistration(wallId: number): ToolRegistration | undefined {
  const client = useApiClient();
  const { data } = useQuery({
    queryKey: ['toolRegistration', wallId],
    queryFn: async () =>
      readToolRegistration(await accepted(client.request(fetchToolRegistration, { wallId }))),
    staleTime: Infinity,
    gcTime: 0,
  });
  return data;
}

/** Copies its value, as soon as there is one. */
function Cell({ text, link }: { text: string; link?: string }) {
  const { __ } = useTranslation();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        className="px-4 pt-3"
        style={[{ backgroundColor: UIColor.white }, innerFocusRing]}
        onPress={() => link && void copyText(link, __('Copied to clipboard!'), text)}
      >
        <Text style={styles.label}>
          {text}
          {'   '}
          <Text style={{ color: UIColor.tint }}>{__('Copy')}</Text>
        </Text>
        <Text style={styles.value}>{link}</Text>
      </Pressable>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  label: { color: UIColor.caption, fontSize: 12 },
  value: { color: UIColor.caption, fontSize: 16, marginVertical: 8 },
});
