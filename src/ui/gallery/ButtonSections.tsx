import { buttonStyles, type NamedButtonStyle } from '../buttons/buttonColors';
import { IconButton } from '../buttons/IconButton';
import { PlainButton } from '../buttons/PlainButton';
import { PlainIconButton } from '../buttons/PlainIconButton';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { RoundedButton } from '../buttons/RoundedButton';
import { ServiceButton } from '../buttons/ServiceButton';
import { TextButton } from '../buttons/TextButton';
import { Icon } from '../icons/Icon';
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
      <TextButton title="Loading small" scale="xs" loading />
      <TextButton
        title="With a glyph"
        LeadingContent={<Icon name="plus_thick" size={16} />}
        leadingContentClassName="me-2"
      />
    </Section>
    <Section title="IconButton, PlainIconButton">
      {styleNames.map((style) => (
        <IconButton key={style} icon="search" accessibilityLabel={style} buttonStyle={style} />
      ))}
      <PlainIconButton icon="star_outline" accessibilityLabel="Star" />
      <PlainIconButton
        icon="star_outline"
        activeIcon="star_filled"
        active
        accessibilityLabel="Starred"
      />
      <PlainIconButton icon="star_outline" disabled accessibilityLabel="No star" />
    </Section>
    <Section title="PlainButton, RoundedButton, PressableOpacity">
      <PlainButton title="Primary" buttonStyle="primary" />
      <PlainButton title="Secondary" />
      <PlainButton title="Danger" buttonStyle="danger" />
      <PlainButton title="Disabled" disabled />
      <RoundedButton title="Rounded" />
      <PressableOpacity accessibilityRole="button">
        <AppText variant="body-copy">Fades under the finger</AppText>
      </PressableOpacity>
    </Section>
    <Section title="ServiceButton">
      <ServiceButton
        title="Continue with Google"
        logoSource={require('../../../assets/images/google_login.png')}
        className="w-72"
      />
    </Section>
  </>
);
