/*
 * Times how long React takes to put 1,000 rows on the screen, either with the kit's components or
 * with plain React Native ones. A press notes the time and chooses a kind of row, the rows are
 * rendered, and a layout effect then takes the difference and shows it. Press "Clear" between
 * measurements, so that each starts without rows.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '../buttons/TextButton';
import * as kit from '../primitives';
import { AppText } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';

const rows = Array.from({ length: 1000 }, (_, index) => index);

/**
 * Must keep the same structure and texts as `PlainRow`, or the two times no longer compare like
 * with like.
 */
const KitRow = ({ index }: { index: number }) => (
  <kit.View className="flex-row items-center p-4 bg-light-ui dark:bg-dark-ui">
    <AppText variant="heading-4" className="me-2">{`Board ${index}`}</AppText>
    <AppText variant="body-sm" className={secondaryTextClass}>
      Yesterday
    </AppText>
  </kit.View>
);

const PlainRow = ({ index }: { index: number }) => (
  <View style={styles.row}>
    <Text style={styles.title}>{`Board ${index}`}</Text>
    <Text style={styles.date}>Yesterday</Text>
  </View>
);

/**
 * The keys are also the type of `kind` and part of the label of the result.
 */
const kinds = { Kit: KitRow, Plain: PlainRow };

/** Renders the same rows with and without the design kit, and shows how long each version took. */
export function RowBenchmark() {
  const [kind, setKind] = useState<keyof typeof kinds>();
  // A ref and not state, because setting it must not cause a render of its own.
  const startTime = useRef(0);
  const [time, setTime] = useState<number>();

  // Runs right after React has committed the new rows, so the time covers rendering and committing
  // them, but not work that happens later. It depends on `kind` alone: choosing the same kind
  // twice gives no new time. Going straight from one kind to the other also counts the removal of
  // the old rows.
  useLayoutEffect(() => {
    // After "Clear" `kind` is undefined, and so is the time, which hides the result.
    setTime(kind && performance.now() - startTime.current);
  }, [kind]);

  // Returns a press handler for one kind. Called without an argument, it returns the one that
  // removes the rows.
  const show = (next?: keyof typeof kinds) => () => {
    // Has to come before `setKind`, so that the whole render falls inside the measured time.
    startTime.current = performance.now();
    setKind(next);
  };
  const Row = kind && kinds[kind];
  return (
    <View>
      <TextButton title="Kit" onPress={show('Kit')} />
      <TextButton title="Plain" onPress={show('Plain')} />
      <TextButton title="Clear" onPress={show()} />
      {time && <Text accessibilityLabel={`${kind} rows, milliseconds`}>{time.toFixed(1)}</Text>}
      {Row && rows.map((index) => <Row key={index} index={index} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16, backgroundColor: '#fff' },
  title: { fontFamily: 'Inter-SemiBold', fontSize: 17, lineHeight: 24, marginRight: 8 },
  date: { fontFamily: 'Inter-Regular', fontSize: 14, lineHeight: 20, color: '#555' },
});
