/*
 * Puts the gallery's sections below each other in one scroll view, under two buttons that switch
 * the colour scheme and the writing direction. Both choices are state of this component and go to
 * the container around everything, so a press restyles the whole gallery. The modal stack is
 * inside that container too, but outside the scroll view.
 */
import { useState } from 'react';
import { TextButton } from '../buttons/TextButton';
import { ModalStack } from '../modalStack/ModalStack';
import { ScrollView, View } from '../primitives';
import { TailwindContainer, useTailwindEnvironment } from '../theme/TailwindContainer';
import { ButtonSections } from './ButtonSections';
import { DecorationSections } from './DecorationSections';
import { FieldSections } from './FieldSections';
import { HeaderSections } from './HeaderSections';
import { ImageSections } from './ImageSections';
import { LegacySections } from './LegacySections';
import { ListSections } from './ListSections';
import { MentionSections } from './MentionSections';
import { OverlaySections } from './OverlaySections';
import { TextSections } from './TextSections';
import { WindowSections } from './WindowSections';

/** Shows the design kit's components in their different states. To see it, add `?gallery=kit` to the app's URL. */
export function KitGallery() {
  // Called in the component that renders the container, not below it, so it reads the surrounding
  // environment and not the choices made here.
  const device = useTailwindEnvironment();
  // The device's scheme is only the starting value: a later change on the device doesn't replace
  // it. The button goes from dark to light, and from anything else to dark.
  const [colorScheme, setColorScheme] = useState(device.colorScheme);
  // Works like the colour scheme: 'rtl' becomes 'ltr', and anything else becomes 'rtl'.
  const [direction, setDirection] = useState(device.direction);

  return (
    <TailwindContainer colorScheme={colorScheme} direction={direction}>
      <ScrollView className="flex-1 bg-light-ui dark:bg-dark-ui" contentContainerClassName="p-4">
        <View className="flex-row-natural gap-2 mb-8">
          <TextButton
            title="Dark"
            scale="sm"
            active={colorScheme === 'dark'}
            onPress={() => setColorScheme(colorScheme === 'dark' ? 'light' : 'dark')}
          />
          <TextButton
            title="Right to left"
            scale="sm"
            active={direction === 'rtl'}
            onPress={() => setDirection(direction === 'rtl' ? 'ltr' : 'rtl')}
          />
        </View>
        <TextSections />
        <ButtonSections />
        <FieldSections />
        <MentionSections />
        <ImageSections />
        <ListSections />
        <LegacySections />
        <DecorationSections />
        <HeaderSections />
        <OverlaySections />
        <WindowSections />
      </ScrollView>
      <ModalStack />
    </TailwindContainer>
  );
}
