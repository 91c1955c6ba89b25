/*
 * Renders a long list with plain React Native views and a `FlashList`, without the kit's
 * components.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text, View } from 'react-native';

/**
 * The numbers 0 to 9,999 are the data themselves. The body has `1 + item % 3` sentences, so items
 * 0, 1, 2 and 3 get 1, 2, 3 and 1, and cards differ in height.
 */
const cards = Array.from({ length: 10_000 }, (_, index) => index);

/** A minimal list of 10,000 texts. The benchmark compares its scrolling with that of a board with 10,000 posts. */
export const PlainCardList = () => (
  <FlashList
    testID="cards"
    data={cards}
    renderItem={({ item }) => (
      <View style={styles.card}>
        <Text style={styles.title}>{`Post ${item}`}</Text>
        <Text style={styles.text}>
          {'One more thing that somebody found out. '.repeat(1 + (item % 3))}
        </Text>
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  card: {
    width: 254,
    marginTop: 16,
    marginLeft: 68,
    padding: 12,
    gap: 8,
    borderRadius: 12,
    backgroundColor: '#f7f6f9',
  },
  title: { fontFamily: 'Inter-SemiBold', fontSize: 17, lineHeight: 24 },
  text: { fontFamily: 'Inter-Regular', fontSize: 14, lineHeight: 20 },
});
