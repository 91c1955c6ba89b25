/*
 * Lays out the kit's form fields in three sections. Most fields have fixed props that put them in
 * one state, such as empty, refused or disabled. The rest share three pieces of state held here: a
 * boolean for the check boxes and enabled switches, a date for the date fields, and a string for
 * the multiline field. A change made in one control therefore shows at once in the others that
 * read the same value.
 */
import { useState } from 'react';
import { Switch } from '../fields/Switch';
import { AppCheckBox } from '../fields/AppCheckBox';
import { AppTextInput } from '../fields/AppTextInput';
import { DateTimeField } from '../fields/DateTimeField';
import { ItemSeparator } from '../fields/ItemSeparator';
import { TextField } from '../fields/TextField';
import { Icon } from '../icons/Icon';
import { View } from '../primitives';
import { Section } from './Section';

export function FieldSections() {
  // Two controls show this value and two show its negation, so they change together. The negated
  // ones ignore the value they are given and flip the current one: while `isOn` is true,
  // "Unchecked" shows false, and ticking it sets `isOn` to false, so it then shows true.
  const [isOn, setIsOn] = useState(true);
  // Months count from 0, so the 4 after the year is May: this is 4 May 2026, 15:30 in the local
  // time zone. The function form builds the date only for the first render.
  const [date, setDate] = useState(() => new Date(2026, 4, 4, 15, 30));
  // The `\n` gives the multiline field two lines of content from the start.
  const [notes, setNotes] = useState('Two lines\nof text');

  return (
    <>
      <Section title="TextField">
        <TextField className="w-72" placeholder="Placeholder" accessibilityLabel="Empty" />
        <TextField
          className="w-72"
          defaultValue="Clear me"
          clearButtonMode="always"
          accessibilityLabel="Clearable"
        />
        <TextField
          className="w-72"
          value="With a message"
          errorMessage="Please enter a valid email."
          accessibilityLabel="Refused"
        />
        <TextField className="w-72" value="Disabled" disabled accessibilityLabel="Disabled" />
        <TextField
          className="w-72"
          placeholder="Search"
          LeadingContent={<Icon name="search" size={20} />}
          clearButtonMode="when-not-empty"
          clearButtonTitle="Clear"
          accessibilityLabel="Search"
        />
        <TextField
          className="w-72"
          multiline
          value={notes}
          onChangeText={setNotes}
          accessibilityLabel="Notes"
        />
        <AppTextInput variant="code" defaultValue="AppTextInput" accessibilityLabel="Bare" />
      </Section>
      <Section title="AppCheckBox, Switch">
        <AppCheckBox value={isOn} onValueChange={setIsOn} label="Checked" />
        <AppCheckBox value={!isOn} onValueChange={() => setIsOn(!isOn)} label="Unchecked" />
        <Switch value={isOn} onChangeValue={setIsOn} accessibilityLabel="On" />
        <Switch value={!isOn} onChangeValue={() => setIsOn(!isOn)} accessibilityLabel="Off" />
        <Switch value disabled accessibilityLabel="On, disabled" />
        <Switch value={false} disabled accessibilityLabel="Off, disabled" />
      </Section>
      <Section title="DateTimeField, ItemSeparator">
        <DateTimeField value={date} onChange={setDate} className="w-72" />
        <DateTimeField
          value={date}
          onChange={setDate}
          className="w-72"
          errorMessage="This time has passed"
        />
        <DateTimeField value={date} onChange={setDate} className="w-72" disabled />
        <View className="w-full">
          <ItemSeparator />
        </View>
      </Section>
    </>
  );
}
