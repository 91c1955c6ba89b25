import { useFocusEffect, usePreventRemove } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useCallback, useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useStore } from 'zustand';
import { ConnectionConfigStore } from '@/core/connection/connectionConfig';
import { isEqual } from '@/core/isEqual';
import type { DevMenuParams } from '@/core/navigation/routes';
import { Servers, type ServerConfig } from '@/core/Servers';
import { logout } from '@/core/store/appActions';
import { selectToken } from '@/core/store/selectors';
import { showSystemAlert } from '@/platform/systemAlert';
import { TextButton } from '@/ui/buttons/TextButton';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { ServerStatus } from './ServerStatus';
import { useServerPing } from './useServerPing';

type Props = NativeStackScreenProps<DevMenuParams, 'ConnectionConfigScreen'>;

const builtInServers: [string, ServerConfig][] = [
  ['Live', Servers.live],
  ['Dev', Servers.dev],
  ['Staging', Servers.staging],
];

const { setServer } = ConnectionConfigStore.getState();

/** The selected server takes effect when the screen closes. */
export function ConnectionConfigScreen({ navigation, route }: Props) {
  const tenant = useStore(ConnectionConfigStore, (state) => state.tenant);
  const [server, setEditedServer] = useState(() => ConnectionConfigStore.getState().server);
  const { rootHostName } = server;
  const status = useServerPing(server);
  const isCustom = builtInServers.every(([, builtIn]) => builtIn.rootHostName !== rootHostName);

  useApplyCustomServer(route.params, setEditedServer);
  useSaveOnLeave(navigation, server);

  return (
    <ScrollView contentContainerClassName="p-4 gap-5">
      <AppText
        variant="heading-4"
        accessibilityRole="header"
        style={{ textTransform: 'uppercase' }}
      >
        Server
      </AppText>
      <View className="flex-row-natural flex-wrap gap-2">
        {builtInServers.map(([title, builtIn]) => {
          const active = rootHostName === builtIn.rootHostName;
          return (
            <ServerButton
              key={title}
              title={title}
              active={active}
              onPress={() => !active && setEditedServer(builtIn)}
            />
          );
        })}
        <ServerButton
          title="Custom"
          active={isCustom}
          onPress={() =>
            navigation.navigate('CustomServerScreen', {
              currentServerInfo: isCustom ? server : undefined,
            })
          }
        />
      </View>
      <ServerStatus status={status} rootHostName={rootHostName} />
      <AppText variant="body-copy">{`Root host name:\u00a0${rootHostName}`}</AppText>
      <View className="gap-2">
        <AppText variant="body-copy">Tenant:</AppText>
        <View className="rounded-2xl bg-gray-100 p-4 dark:bg-dark-ui-200">
          <AppText variant="code">{JSON.stringify(tenant, null, 2)}</AppText>
        </View>
      </View>
    </ScrollView>
  );
}

type ServerButtonProps = { title: string; active: boolean; onPress: () => void };

/** Small so that all four buttons fit in one row at the default text size. */
const ServerButton = ({ active, ...props }: ServerButtonProps) => (
  <TextButton
    {...props}
    scale="sm"
    active={active}
    accessibilityState={{ selected: active }}
    className="flex-grow"
  />
);

/** Selects the server passed by the custom server screen or by a link. */
function useApplyCustomServer(
  { customServer, requireConfirmation = false }: NonNullable<Props['route']['params']> = {},
  onSelect: (server: ServerConfig) => void,
) {
  const selectServer = useCallback(() => {
    if (!customServer) return;
    if (!requireConfirmation) return onSelect(customServer);
    showSystemAlert('Confirm Connection', `Connect to '${customServer.rootHostName}'?`, [
      { text: 'Yes', style: 'destructive', onPress: () => onSelect(customServer) },
      { text: 'No', style: 'cancel' },
    ]);
  }, [customServer, requireConfirmation, onSelect]);
  useFocusEffect(selectServer);
}

/** Saves the server when the screen closes. Signed-in users must confirm the change, because it signs them out. */
function useSaveOnLeave(navigation: Props['navigation'], server: ServerConfig) {
  const dispatch = useDispatch();
  const isSignedIn = Boolean(useSelector(selectToken));
  const storedServer = useStore(ConnectionConfigStore, (state) => state.server);
  const needsConfirmation = isSignedIn && !isEqual(server, storedServer);

  usePreventRemove(needsConfirmation, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    showSystemAlert(
      'Server Changed',
      'You have changed the server the app is connected to. For this to take effect, you will now be logged out.',
      [
        {
          text: 'Log Out',
          style: 'destructive',
          onPress: () => {
            setServer(server);
            dispatch(logout());
            leave();
          },
        },
        { text: 'Revert', onPress: leave },
        { text: 'Cancel', style: 'cancel' },
      ],
    );
  });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (!needsConfirmation) setServer(server);
      }),
    [navigation, needsConfirmation, server],
  );
}
