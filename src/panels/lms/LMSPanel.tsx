import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  fetchToolRegistration,
  parseToolRegistration,
  type ToolRegistration,
} from '@/api/boards/toolRegistration';
import { rejectIfRefused } from '@/api/replies/rejectIfRefused';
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
} from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { Pressable, ScrollView } from '@/ui/primitives';
import { innerFocusRing } from '@/ui/useFocusRing';
import { copyText } from '../copyText';

type LMSPanelProps = { corkel: Wall; close: () => void; pushAnimation?: boolean; child?: boolean };

/** Shows the values that a teacher enters in a learning management system (LMS) to open the board from there. */
export function LMSPanel({ corkel, ...frame }: LMSPanelProps) {
  const { __ } = useTranslation();
  const { hasShadow, scrollProps } = useScrollShadow();
  const tool = useToolRegistration(corkel.id);
  const [hasOwnCopies, setHasOwnCopies] = useState(false);
  const { default: forEveryone, remake: forOwnCopies } = tool?.custom_parameters ?? {};

  return (
    <PanelContainer {...frame} title={__('Add to LMS')} shadow={hasShadow}>
      <ScrollView {...scrollProps}>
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
        <Cell label={__('(Secure) Launch/Tool URL')} value={tool?.callback_url} />
        <Cell label={__('Consumer key')} value={tool?.consumer_key} />
        <Cell label={__('Shared secret')} value={tool?.shared_secret} />
        <Cell label={__('Icon URL')} value={tool?.icon_url} />
        <Cell label={__('Custom parameters')} value={hasOwnCopies ? forOwnCopies : forEveryone} />
        <SectionPadding />
        <SectionSpacer />
      </ScrollView>
    </PanelContainer>
  );
}

/**
 * Fetches the values to enter in the LMS. They include a secret, so they're removed from the cache when the panel
 * closes.
 */
function useToolRegistration(wallId: number): ToolRegistration | undefined {
  const client = useApiClient();
  const { data } = useQuery({
    queryKey: ['toolRegistration', wallId],
    queryFn: async () =>
      parseToolRegistration(
        await rejectIfRefused(client.request(fetchToolRegistration, { wallId })),
      ),
    staleTime: Infinity,
    gcTime: 0,
  });
  return data;
}

/** A row with a value that is copied when the user presses it. */
function Cell({ label, value }: { label: string; value?: string }) {
  const { __ } = useTranslation();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        className="px-4 pt-3"
        style={[{ backgroundColor: UIColor.white }, innerFocusRing]}
        onPress={() => value && void copyText(value, __('Copied to clipboard!'), label)}
      >
        <Text style={styles.label}>
          {label}
          {'   '}
          <Text style={{ color: UIColor.tint }}>{__('Copy')}</Text>
        </Text>
        <Text style={styles.value}>{value}</Text>
      </Pressable>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  label: { color: UIColor.caption, fontSize: 12 },
  value: { color: UIColor.caption, fontSize: 16, marginVertical: 8 },
});
