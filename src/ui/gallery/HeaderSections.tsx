/*
 * Shows the three kinds of header below each other, in a column no wider than 358 points. The
 * close button is one shared element, and the panel header comes from a small function, so that it
 * can be shown with a short and a long title.
 */
import { IconButton } from '../buttons/IconButton';
import { PlainButton } from '../buttons/PlainButton';
import { TextButton } from '../buttons/TextButton';
import { PanelHeader } from '../drawers/PanelHeader';
import { BaseHeader } from '../headers/BaseHeader';
import { NavigationHeader } from '../headers/NavigationHeader';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { Section } from './Section';

/**
 * Created once when the module loads and placed in several headers. React allows this because an
 * element is only a description, and each place gets its own instance.
 */
const close = <IconButton icon="close" accessibilityLabel="Close" />;

/**
 * Called as a plain function and not rendered as a component, so it must not use hooks.
 */
const panelHeader = (title: string) => (
  <PanelHeader
    StartContent={close}
    CenterContent={
      <AppText variant="heading-3" accessibilityRole="header" className="text-center">
        {title}
      </AppText>
    }
    EndContent={<TextButton title="Save" buttonStyle="primary" scale="sm" />}
  />
);

export const HeaderSections = () => (
  <Section title="BaseHeader, NavigationHeader, PanelHeader">
    <View className="w-full max-w-[358px] gap-6">
      <BaseHeader
        LeadingContent={close}
        CenterContent="Choose a folder"
        TrailingContent={<PlainButton title="New" />}
      />
      <NavigationHeader
        currentRoute="Settings"
        previousRoute="Home"
        trailingButtons={[{ icon: 'search', accessibilityLabel: 'Search' }]}
        activityIndicatorVisible
      />
      {panelHeader('Sort')}
      {panelHeader('Background and text colours')}
    </View>
  </Section>
);
