import { buttonStyles, type NamedButtonStyle } from '../buttons/buttonColors';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { TextButton } from '../buttons/TextButton';
import { AppText } from '../text/AppText';
import { Section } from './Section';

const styleNames = Object.keys(buttonStyles) as NamedButtonStyle[];

export const ButtonSections = () => (
  <>
    <Section title="TextButton">
      {styleNames.map((style) => (
        <TextButton key={style} title={style} buttonStyle={style} />
      ))}
    </Section>
    <Section title="TextButton, scales and states">
      <TextButton title="Medium" />
      <TextButton title="Small" scale="sm" />
      <TextButton title="Extra small" scale="xs" />
      <TextButton title="Active" active />
      <TextButton title="Disabled" disabled />
      <TextButton title="Loading" buttonStyle="primary" loading />
      <TextButton title="Loading" scale="xs" loading />
    </Section>
    <Section title="PressableOpacity">
      <PressableOpacity accessibilityRole="button">
        <AppText variant="body-copy">Fades under the finger</AppText>
      </PressableOpacity>
    </Section>
  </>
);
