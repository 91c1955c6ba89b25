import { lazy, type ReactNode, Suspense } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useLoadAhead } from '../useLoadAhead';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot } from './dialogSlot';
import { type Prompt, type PromptOptions, showPrompt } from './prompts';

// The containers stand around the whole app, whose first screen must not wait for what a dialog needs.
const loadDialogs = () => import('./ShownDialog');
const ShownAlert = lazy(async () => ({ default: (await loadDialogs()).ShownAlert }));
const ShownPrompt = lazy(async () => ({ default: (await loadDialogs()).ShownPrompt }));

/** The dialogs of one window: a container to mount in it, and the functions that open them from anywhere. */
export function createAlertModule() {
  const alerts = createDialogSlot<AlertOptions>();
  const prompts = createDialogSlot<Prompt>();

  function AlertDialogContainer({ children }: { children?: ReactNode }) {
    const alert = alerts.useShown();
    const prompt = prompts.useShown();
    useLoadAhead(loadDialogs);
    return (
      <>
        {children}
        <Suspense>{alert && <ShownAlert dialog={alert} />}</Suspense>
        <Suspense>{prompt && <ShownPrompt dialog={prompt} />}</Suspense>
      </>
    );
  }

  return {
    AlertDialogContainer,
    AlertModule: {
      /** Shows an alert in the place of the one that is open, if any. */
      showAlert: (options: AlertOptions, style?: StyleProp<ViewStyle>) => ({
        hideAlert: alerts.show(options, style),
      }),
      showPrompt: (options: PromptOptions, style?: StyleProp<ViewStyle>) =>
        showPrompt(prompts, options, style),
    },
  };
}

export type AlertModule = ReturnType<typeof createAlertModule>['AlertModule'];
