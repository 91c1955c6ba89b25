/*
 * Lists a server's headers with a delete button for each, or a short note when there are none. The
 * component holds no state: a deletion passes the remaining headers to `onChange`, and the row
 * disappears once the parent renders with them.
 */
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { ItemSeparator } from '@/ui/fields/ItemSeparator';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type Props = {
  headers?: Record<string, string>;
  onChange: (headers: Record<string, string>) => void;
};

/** Header values are secret, so this shows only the names. */
export function ServerHeaderList({ headers = {}, onChange }: Props) {
  const names = Object.keys(headers);

  // Builds a new object, so the `headers` passed in stay unchanged. Names are compared exactly,
  // including their case.
  const remove = (removed: string) =>
    onChange(Object.fromEntries(Object.entries(headers).filter(([name]) => name !== removed)));

  // The dots are the same for every header, so they don't reveal the length of a value either. The
  // separator belongs to the row below it, which is why the first row has none.
  return (
    <View className="rounded-2xl bg-light-ui-100 px-4 py-2 dark:bg-dark-ui-200">
      {names.length === 0 && (
        <AppText variant="body-copy" className="py-2">
          No headers specified
        </AppText>
      )}
      {names.map((name, index) => (
        <View key={name}>
          {index > 0 && <ItemSeparator />}
          <View className="flex-row-natural items-center py-2">
            <View className="flex-1">
              <AppText variant="body-bold" numberOfLines={1}>
                {name}
              </AppText>
              <AppText
                variant="body-copy"
                numberOfLines={1}
                className="text-dark-text-300 dark:text-light-text-300"
              >
                ••••••••
              </AppText>
            </View>
            <PlainIconButton
              icon="delete"
              accessibilityLabel={`Remove ${name}`}
              onPress={() => remove(name)}
            />
          </View>
        </View>
      ))}
    </View>
  );
}
