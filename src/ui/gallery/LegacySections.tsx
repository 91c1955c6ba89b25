/*
 * Shows the older controls in two groups, those of panels and those of login pages, each on a
 * background colour taken from the older styles. One boolean and one string make the panel
 * controls respond to presses and typing. Actions with nothing to show get an empty function, and
 * the login controls have no state here at all. The modules are imported as namespaces because
 * several of them export the same names, such as `TextButton`, `Divider` and `CheckBox` variants,
 * beside those of the kit.
 */
import { useState } from 'react';
import * as copyPanel from '../legacy/copyPanelControls';
import * as login from '../legacy/loginControls';
import { NamespaceList } from '../legacy/NamespaceList';
import * as panel from '../legacy/panelControls';
import { UIColor } from '../legacy/styles';
import { View } from '../primitives';
import { userPicture } from './ImageSections';
import { Section } from './Section';

/**
 * For controls that take an action but have nothing to change in the gallery.
 */
const noop = () => {};

/**
 * The list gets the first entry as its selected one, so this array needs at least one. Choosing
 * another does nothing, because the handler is `noop`, and the mark stays on the first.
 */
const namespaces = [
  { id: 1, name: 'Ada Lindqvist', avatar: userPicture.uri },
  { id: 2, name: 'Riverside School', avatar: '' },
];

/** The older form controls, which ignore the colour scheme. */
export function LegacySections() {
  // Drives the check button and both select buttons. "Everyone" shows the value and "Members only"
  // its negation, so exactly one of the two is selected.
  const [isChosen, setIsChosen] = useState(true);
  // Belongs to the first search bar only, whose `clear` empties it. The second bar gets no value
  // from here and shows a placeholder and an add action instead.
  const [text, setText] = useState('Maple Street');
  // Flips the value whichever control is pressed, so pressing the option that is already selected
  // moves the selection to the other one.
  const toggle = () => setIsChosen(!isChosen);

  return (
    <>
      <Section title="Older panels">
        <View className="w-full max-w-[420px]" style={{ backgroundColor: UIColor.background.gray }}>
          <panel.SectionHeader text="Who may visit?" info={noop} />
          <panel.SectionPadding />
          <panel.CheckButton
            selected={isChosen}
            action={toggle}
            text="Copy posts"
            detail="Text and attachments."
          />
          <panel.Divider />
          <panel.SelectButton selected={isChosen} action={toggle} text="Everyone" />
          <panel.SelectButton selected={!isChosen} action={toggle} text="Members only" />
          <panel.Divider />
          <panel.IconButton icon="link" text="Copy link" action={noop} />
          <panel.ImageButton
            icon="lms"
            text="Add to your LMS"
            detail="As an external tool, so that everyone finds it where they already work."
            action={noop}
          />
          <panel.ImageButton icon="copy" text="Without a detail" action={noop} />
          <panel.Input label="Title" placeholder="My brilliant corkel" />
          <panel.SectionSpacer height={16} />
          <panel.SearchBar
            value={text}
            onChangeText={setText}
            clear={() => setText('')}
            accessibilityLabel="Search for a place"
          />
          <panel.SearchBar
            placeholder="Email or username"
            accessibilityLabel="Search for people"
            onPressAdd={noop}
          />
          <View className="p-4 items-center">
            <copyPanel.TextButton text="Go back to original corkel" action={noop} />
          </View>
          <NamespaceList
            namespaces={namespaces}
            selected={namespaces[0]}
            onSelectNamespace={noop}
          />
        </View>
      </Section>
      <Section title="Older login pages">
        <View className="w-full max-w-[420px] p-4" style={{ backgroundColor: UIColor.white }}>
          <login.TextInput placeholder="Enter email" accessibilityLabel="Email" />
          <login.Divider active />
          <login.TextInput defaultValue="ada" accessibilityLabel="Username" />
          <login.Divider />
          <View className="flex-row-natural items-center justify-between">
            <login.TextButton title="Forgot password?" uppercase />
            <login.Button title="Log in" uppercase />
          </View>
          <View className="flex-row-natural">
            <login.CheckBox />
          </View>
        </View>
      </Section>
    </>
  );
}
