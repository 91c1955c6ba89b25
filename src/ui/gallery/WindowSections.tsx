/*
 * Shows dialogs, drawers, panels and popovers that a screen renders itself and controls through a
 * `visible` prop. Most go through `Opener`, which holds that state and passes it with a `close`
 * function to the window. Data that must outlive a window, such as a count, a name or a date, is
 * kept in the component around the `Opener`. The popovers with an anchor keep their own state,
 * because they wrap the button that opens them.
 */
import { type ReactNode, useRef, useState } from 'react';
import { IconButton } from '../buttons/IconButton';
import { PressableOpacity } from '../buttons/PressableOpacity';
import { TextButton } from '../buttons/TextButton';
import { AlertDialog } from '../dialogs/AlertDialog';
import AlertModule from '../dialogs/AlertDialogContainer';
import { dismissParentModalWithDelay } from '../dialogs/dismissParentModalWithDelay';
import { PromptModal } from '../dialogs/PromptModal';
import { SchedulePostDialog } from '../dialogs/SchedulePostDialog';
import type { ModalHandle } from '../dialogs/withModal';
import { BottomDrawerModal } from '../drawers/BottomDrawerModal';
import { Panel } from '../drawers/Panel';
import { PanelHeader } from '../drawers/PanelHeader';
import { VerticalDrawer } from '../drawers/VerticalDrawer';
import { DynamicPopoverModalNew } from '../popovers/DynamicPopoverModalNew';
import { LongPressGestureHandler } from '../popovers/LongPressGestureHandler';
import { PopoverModal } from '../popovers/PopoverModal';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { Section } from './Section';

/** Renders a button and the window that it opens. */
function Opener({
  title,
  children,
}: {
  title: string;
  /**
   * Called on every render, also while the window is closed, so the window stays in the tree and
   * learns from `visible` whether to show. What else the function returns, like the text of
   * `DeleteButton`, is visible all the time.
   */
  children: (window: DemoWindow) => ReactNode;
}) {
  // The button only ever sets this to true. Each window has to call `close` from its own
  // callbacks, or it stays open.
  const [visible, setVisible] = useState(false);
  return (
    <>
      <TextButton title={title} onPress={() => setVisible(true)} />
      {children({ visible, close: () => setVisible(false) })}
    </>
  );
}
/**
 * What an `Opener` gives to its window.
 */
type DemoWindow = { visible: boolean; close: () => void };

/**
 * Filler of a chosen height: a few lines fit in a drawer, while 40 make the scrolling one scroll.
 */
const lines = (count: number) => (
  <View className="px-4 pb-4 gap-y-3">
    {Array.from({ length: count }, (_, index) => (
      <AppText key={index} variant="body-copy">{`Line ${index + 1}`}</AppText>
    ))}
  </View>
);

/**
 * Examples that need state besides `visible` are components of their own, since hooks can't be
 * called inside the functions given to `Opener`.
 */
export const WindowSections = () => (
  <>
    <Section title="Dialogs of a screen">
      <Opener title="AlertDialog">
        {({ visible, close }) => (
          <AlertDialog
            visible={visible}
            title="Unsaved changes"
            message="They are lost when you go on."
            buttons={[
              { title: 'Keep editing', buttonStyle: 'primary', onPress: close },
              { title: 'Discard', onPress: close },
            ]}
            onRequestClose={close}
          />
        )}
      </Opener>
      <DeleteButton />
      <RenameButton />
      <ScheduleButton />
    </Section>
    <Section title="Drawers">
      <Opener title="BottomDrawerModal">
        {({ visible, close }) => (
          <BottomDrawerModal visible={visible} onDismiss={close}>
            <View className="pt-4">{lines(5)}</View>
          </BottomDrawerModal>
        )}
      </Opener>
      <Opener title="VerticalDrawer">
        {({ visible, close }) => (
          <VerticalDrawer
            visible={visible}
            showHandle
            header={{ CenterContent: 'Add to folder' }}
            onDismiss={close}
          >
            {lines(4)}
            <TextButton title="New folder" style={{ margin: 16 }} onPress={close} />
          </VerticalDrawer>
        )}
      </Opener>
      <Opener title="Scrolling drawer">
        {({ visible, close }) => (
          <VerticalDrawer
            visible={visible}
            showHandle
            scrollable
            snapPoints={['40%', '90%']}
            onDismiss={close}
          >
            {lines(40)}
          </VerticalDrawer>
        )}
      </Opener>
    </Section>
    <Section title="Panel">
      {(['fromBottom', 'fromStart', 'fromEnd'] as const).map((slideDirection) => (
        <Opener key={slideDirection} title={slideDirection}>
          {({ visible, close }) => (
            <Panel visible={visible} slideDirection={slideDirection} onRequestClose={close}>
              <PanelHeader
                StartContent={
                  <IconButton icon="close" accessibilityLabel="Close" onPress={close} />
                }
                CenterContent={<AppText variant="heading-3">Settings</AppText>}
              />
              {lines(8)}
            </Panel>
          )}
        </Opener>
      ))}
      <GuardedPanel />
    </Section>
    <Section title="Popovers">
      <PopoverButton title="Below" arrangement={{ position: 'bottom', alignment: 'trailing' }} />
      <PopoverButton title="Beside" arrangement={{ position: 'trailing', alignment: 'center' }} />
      <Opener title="In the middle">
        {({ visible, close }) => (
          <DynamicPopoverModalNew
            visible={visible}
            header={{ CenterContent: 'Colour' }}
            popoverContent={lines(4)}
            onRequestClose={close}
          />
        )}
      </Opener>
      <PreviewTile />
    </Section>
  </>
);

/** For testing double taps: the dialog's button appears in the same place as the button that opens the dialog. */
function DeleteButton() {
  // Kept outside the `Opener`, so it isn't reset between openings.
  const [count, setCount] = useState(0);
  return (
    <Opener title="Twice">
      {({ visible, close }) => (
        <>
          <AppText variant="body-copy">{`${count} deleted`}</AppText>
          <AlertDialog
            visible={visible}
            title="Delete this post?"
            buttons={[
              {
                title: 'Delete',
                buttonStyle: 'destructive',
                // Counts each press that gets through, so a double tap on "Twice" shows whether
                // its second tap also reached "Delete".
                onPress() {
                  // The function form matters for this test. Two presses before the next render go
                  // from 0 to 1 to 2, whereas `count + 1` would give 1 both times and hide the
                  // second press.
                  setCount((current) => current + 1);
                  close();
                },
              },
            ]}
            onRequestClose={close}
          />
        </>
      )}
    </Opener>
  );
}

function RenameButton() {
  // Submitting stores the new name, which is the value the prompt gets the next time. Dismissing
  // goes through a separate callback and leaves the name as it was.
  const [name, setName] = useState('5th Period');
  return (
    <Opener title="PromptModal">
      {({ visible, close }) => (
        <PromptModal
          visible={visible}
          title="Rename Folder"
          placeholder="E.g. 5th Period"
          value={name}
          onPressSubmit={setName}
          onDismiss={close}
        />
      )}
    </Opener>
  );
}

function ScheduleButton() {
  // Undefined means that no date has been chosen yet. A chosen date is kept here and given to the
  // dialog again when it reopens.
  const [date, setDate] = useState<Date>();
  return (
    <Opener title="SchedulePostDialog">
      {({ visible, close }) => (
        <SchedulePostDialog
          visible={visible}
          scheduledPostDate={date}
          onChangeScheduledPostDate={setDate}
          onRequestClose={close}
        />
      )}
    </Opener>
  );
}

/** A panel that asks for confirmation before it closes. */
function GuardedPanel() {
  // Separate from the panel's `visible`: a request to close the panel only sets this, so the panel
  // stays open behind the question. Dismissing the question sets it back and changes nothing else.
  const [isAsking, setIsAsking] = useState(false);
  return (
    <Opener title="Guarded">
      {({ visible, close }) => (
        <>
          <AlertDialog
            visible={isAsking}
            title="Close without saving?"
            buttons={[
              {
                title: 'Close',
                buttonStyle: 'primary',
                // The only place where the panel is really closed.
                onPress() {
                  // The dialog is rendered beside the panel and not inside it, so closing the
                  // panel wouldn't remove it. Without this line the question would remain on the
                  // screen.
                  setIsAsking(false);
                  close();
                },
              },
            ]}
            onRequestClose={() => setIsAsking(false)}
          />
          <Panel visible={visible} onRequestClose={() => setIsAsking(true)}>
            <PanelHeader CenterContent={<AppText variant="heading-3">Draft</AppText>} />
            {lines(3)}
          </Panel>
        </>
      )}
    </Opener>
  );
}

/**
 * Takes the type of `arrangement` from the props of `PopoverModal` itself, so the two can't drift
 * apart.
 */
type PopoverButtonProps = Pick<Parameters<typeof PopoverModal>[0], 'arrangement'> & {
  title: string;
};

/**
 * A popover anchored to the button that it wraps. The flip and shift props are on, so the given
 * arrangement is a preference and not a fixed place.
 */
function PopoverButton({ title, arrangement }: PopoverButtonProps) {
  // Goes back to false only in `onDismiss`. If it stayed true, the next press on the button would
  // set the same value and nothing would open.
  const [visible, setVisible] = useState(false);
  // Lets the buttons inside the popover dismiss it through its handle, instead of changing
  // `visible` themselves.
  const popover = useRef<ModalHandle>(null);
  // Goes from the popover to a prompt. Opening the prompt is passed as a callback along with the
  // popover's dismiss function, so the helper controls the order of the two, and the prompt isn't
  // opened directly while the popover is still up. The answer to the prompt isn't used.
  const askForName = () =>
    dismissParentModalWithDelay(popover.current?.dismissDialog, () =>
      AlertModule.showPrompt({ title: 'Name', submitTitle: 'Save', cancelTitle: 'Cancel' }),
    );
  return (
    <PopoverModal
      ref={popover}
      visible={visible}
      arrangement={arrangement}
      autoFlipX
      autoFlipY
      autoShiftY
      header={{ CenterContent: 'Sort by', titleVariant: 'heading-4' }}
      PopoverContent={
        <View className="px-4 pb-4 gap-y-2">
          <TextButton title="Newest first" onPress={() => popover.current?.dismissDialog()} />
          <TextButton title="Rename" onPress={askForName} />
        </View>
      }
      popoverStyle={{ width: 220 }}
      onDismiss={() => setVisible(false)}
    >
      <TextButton title={title} onPress={() => setVisible(true)} />
    </PopoverModal>
  );
}

function PreviewTile() {
  // The text tells which gesture was recognised. Holding shows "Preview" until the hold ends, and
  // then the hint again. A tap shows "Tapped", which stays until the next hold.
  const [state, setState] = useState('Hold or tap');
  return (
    <LongPressGestureHandler
      onStart={() => setState('Preview')}
      onEnd={() => setState('Hold or tap')}
    >
      <PressableOpacity accessibilityRole="button" onPress={() => setState('Tapped')}>
        <AppText variant="body-copy">{state}</AppText>
      </PressableOpacity>
    </LongPressGestureHandler>
  );
}
