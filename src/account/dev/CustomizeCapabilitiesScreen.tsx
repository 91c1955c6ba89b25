import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useUserCapabilities } from '@/api/capabilities/useUserCapabilities';
import { platformLabel } from '@/core/AppConstants';
import { Capabilities } from '@/core/capabilities/Capabilities';
import { CapabilityOverrideStore } from '@/core/capabilities/CapabilityOverrideStore';
import type { CapabilityResolution } from '@/core/capabilities/resolveCapability';
import { systemName } from '@/platform/device';
import { showSystemAlert } from '@/platform/systemAlert';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { Switch } from '@/ui/fields/Switch';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

const { setCapability, unsetCapability } = CapabilityOverrideStore.getState();

/** Lists every feature flag with the reason for its value. Pressing a flag overrides it on this device. */
export function CustomizeCapabilitiesScreen() {
  const navigation = useNavigation();
  const { capabilityResolutions } = useUserCapabilities();

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <PlainButton title="Close" className="me-2" onPress={() => navigation.goBack()} />
      ),
      headerRight: () => <PlainButton title="Clear" buttonStyle="primary" onPress={confirmReset} />,
    });
  }, [navigation]);

  return (
    <ScrollView contentContainerClassName="p-4 gap-3">
      {Object.entries(capabilityResolutions).map(([name, resolution]) => (
        <CapabilityRow key={name} name={name} resolution={resolution} />
      ))}
    </ScrollView>
  );
}

type CapabilityRowProps = { name: string; resolution: CapabilityResolution };

function CapabilityRow({ name, resolution }: CapabilityRowProps) {
  const { hasCapability, source } = resolution;

  return (
    <PressableOpacity
      accessibilityRole="button"
      className={[
        'min-h-[50px] flex-row-natural items-center rounded-2xl border-2 bg-light-ui-100 px-4 py-2 dark:bg-dark-ui-200',
        getBorderClass(resolution),
      ]}
      onPress={() => setCapability(name, !hasCapability)}
    >
      <View className="me-4 flex-1">
        <AppText variant="body-bold">{name}</AppText>
        <AppText variant="body-tiny">
          {'Status: '}
          <AppText variant="body-tiny-bold">{hasCapability ? 'ON' : 'OFF'}</AppText>
          {getReasonText(source)}
        </AppText>
      </View>
      {/* The whole row is the button and reports the state to screen readers. The switch is only visual. */}
      <View aria-hidden pointerEvents="none">
        <Switch value={hasCapability} focusable={false} />
      </View>
    </PressableOpacity>
  );
}

function getBorderClass({ hasCapability, source }: CapabilityResolution) {
  if (hasCapability) return 'border-park-500';
  return source.type === 'storage' ? 'border-scarlet-500' : 'border-transparent';
}

function getReasonText(source: CapabilityResolution['source']): string {
  const platform = platformLabel(systemName);
  switch (source.type) {
    case 'groupDefault': {
      const platformNote = source.fromPlatformOverride ? ` and you're on ${platform}` : '';
      return ` because you're in the "${source.group}" group${platformNote}`;
    }
    case 'globalOverride': {
      const platformNote = source.fromPlatformOverride ? ` using ${platform}` : '';
      return ` because it's turned on for everyone${platformNote}`;
    }
    case 'disabledByPlatformOverride':
      return ` because it's disabled on ${platform}`;
    default:
      return '';
  }
}

const confirmReset = () =>
  showSystemAlert('Are you sure?', 'This will reset all capabilities to their default settings.', [
    {
      text: 'Reset',
      style: 'destructive',
      onPress: () => Object.keys(Capabilities).forEach(unsetCapability),
    },
    { text: 'Cancel', style: 'cancel' },
  ]);
