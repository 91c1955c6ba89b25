import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState, type ComponentProps } from 'react';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import type { DevMenuParams } from '@/core/navigation/routes';
import { Servers, type ServerConfig } from '@/core/Servers';
import { showSystemAlert } from '@/platform/systemAlert';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { createNotificationModule } from '@/ui/notifications/createNotificationModule';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { LabeledFormField } from '../AccountFormField';
import { serverToCustomServer, withStagingHeaders } from './customServers';
import { ServerCodeScanner } from './ServerCodeScanner';
import { ServerHeaderList } from './ServerHeaderList';

type Props = NativeStackScreenProps<DevMenuParams, 'CustomServerScreen'>;

const { NotificationContainer, NotificationModule } = createNotificationModule();

/** Lets developers enter or scan the details of a server. `ConnectionConfigScreen` then saves them. */
export function CustomServerScreen({ navigation, route }: Props) {
  const [server, setServer] = useState(() =>
    serverToCustomServer(route.params?.currentServerInfo ?? Servers.staging),
  );
  const updateServer = (fields: Partial<ServerConfig>) => setServer({ ...server, ...fields });

  function confirm() {
    const problem = findProblem(server);
    if (problem) showSystemAlert(problem.title, problem.message);
    else navigation.popTo('ConnectionConfigScreen', { customServer: server });
  }

  return (
    <NotificationContainer>
      <KeyboardAvoidingView style={{ flex: 1 }}>
        <ScrollView
          keyboardDismissMode="none"
          contentContainerClassName="p-4 gap-5 w-full max-w-[560px] self-center"
        >
          <ServerCodeScanner
            onRead={setServer}
            onProblem={(text) => NotificationModule.show({ text })}
          />
          <AddressField
            label="Root Host Name"
            value={server.rootHostName}
            onChangeText={(rootHostName) => updateServer({ rootHostName })}
          />
          <AddressField
            label="Tenanted Domain Suffix"
            value={server.tenantedDomainSuffix}
            onChangeText={(tenantedDomainSuffix) => updateServer({ tenantedDomainSuffix })}
          />
          <View className="gap-2">
            <View className="flex-row-natural items-center justify-between">
              <AppText variant="body-bold">API Client Injected Headers</AppText>
              <PlainButton
                title="Clear"
                titleVariant="body-sm-bold"
                titleStyle={{ textTransform: 'uppercase' }}
                onPress={() => updateServer({ apiClientInjectedHeaders: {} })}
              />
            </View>
            <ServerHeaderList
              headers={server.apiClientInjectedHeaders}
              onChange={(apiClientInjectedHeaders) => updateServer({ apiClientInjectedHeaders })}
            />
            <PlainButton
              title="Copy from Staging Server"
              titleVariant="body-sm-bold"
              className="self-end"
              onPress={() => setServer(withStagingHeaders(server))}
            />
          </View>
          <TextButton title="Confirm Custom Server" buttonStyle="primary" onPress={confirm} />
        </ScrollView>
      </KeyboardAvoidingView>
    </NotificationContainer>
  );
}

const AddressField = (props: ComponentProps<typeof LabeledFormField>) => (
  <LabeledFormField
    keyboardType="url"
    selectTextOnFocus
    autoCapitalize="none"
    autoComplete="off"
    autoCorrect={false}
    spellCheck={false}
    {...props}
  />
);

function findProblem({ rootHostName, tenantedDomainSuffix }: ServerConfig) {
  if (!rootHostName || !tenantedDomainSuffix) {
    return {
      title: 'Invalid Server Info',
      message: 'Please fill in the root host name and the tenanted domain suffix.',
    };
  }
  if (Object.values(Servers).some((server) => server.rootHostName === rootHostName)) {
    return {
      title: 'Server Already Defined',
      message: `There is already a default server with the root host name "${rootHostName}".`,
    };
  }
  return undefined;
}
