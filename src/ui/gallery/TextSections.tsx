/*
 * Shows the text components: every text variant under its own name, the two weaker text colours,
 * texts with links in them, and the subtitle of a board in narrow, free and inverted form. Nothing
 * here has state, and handlers that are required for a link to be pressable do nothing.
 */
import { AppAutolink } from '../text/AppAutolink';
import { AuthText } from '../text/AuthText';
import { CompoundText } from '../text/CompoundText';
import { WallSubtitle } from '../text/WallSubtitle';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { textVariants } from '../text/textStyles';
import { Section } from './Section';

/**
 * 3,600,000 milliseconds are 60 × 60 × 1,000, one hour. It is worked out once, when the module
 * loads, so the date stays fixed and its age grows past an hour while the app is open.
 */
const anHourAgo = new Date(Date.now() - 3_600_000);

/**
 * The variants come from `textVariants`, so one added there appears here without a change. In the
 * `CompoundText` example the slot's `param` has to match the name in `%{terms}`, as that ties the
 * pressable words to their place in the phrase. The inverted subtitle stands on a black background
 * of its own, because its colour is meant for dark surfaces in either colour scheme.
 */
export const TextSections = () => (
  <>
    <Section title="AppText">
      {textVariants.map((variant) => (
        <AppText key={variant} variant={variant}>
          {variant}
        </AppText>
      ))}
      <AppText variant="body-copy" className={secondaryTextClass}>
        secondary
      </AppText>
      <AppText variant="body-copy" className="text-dark-text-300 dark:text-light-text-300">
        tertiary
      </AppText>
    </Section>
    <Section title="AuthText">
      <AuthText variant="heading">Howdy</AuthText>
      <AuthText variant="body">stranger</AuthText>
    </Section>
    <Section title="AppAutolink, CompoundText">
      <AppAutolink
        variant="body-copy"
        text="Maps at https://corkel.test/maps, questions to ann@corkel.test or +45 12 34 56 78."
      />
      <CompoundText variant="body-copy" phrase={() => 'Read the %{terms} first.'}>
        <CompoundText.Slot
          param="terms"
          style={{ textDecorationLine: 'underline' }}
          onPress={() => {}}
        >
          Terms of Service
        </CompoundText.Slot>
      </CompoundText>
    </Section>
    <Section title="WallSubtitle">
      <View className="w-64">
        <WallSubtitle Content="Ann Lee and a very long list of contributors" date={anHourAgo} />
      </View>
      <WallSubtitle Content="Ann Lee" date={anHourAgo} />
      <View className="bg-[#000] p-2">
        <WallSubtitle
          Content="Over a dark board"
          date={anHourAgo}
          invertedColor
          darkThemeAllowed={false}
        />
      </View>
    </Section>
  </>
);
