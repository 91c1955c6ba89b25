import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { lazyView } from '../lazyView';
import { useLoadAhead } from '../useLoadAhead';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot } from './dialogSlot';
import { type Prompt, type PromptOptions, showPrompt } from './prompts';

// The containers stand around the whole app, whose first screen must not wait for what a dialog needs.
const ShownAlert = lazyView(() => import('./ShownDialog'), 'ShownAlert');
const ShownPrompt = lazyView(() => import('./ShownDialog'), 'ShownPrompt');

/** The dialogs of one window: a container to mount in it, and the functions that open them from anywhere. */
export function createAlertModule() {
  const alerts = createDialogSlot<AlertOptions>();
  const prompts = createDialogSlot<Prompt>();

  function AlertDialogContainer({ children }: { children?: ReactNode }) {
    const alert = alerts.useShown();
    const prompt = prompts.useShown();
    useLoadAhead(ShownAlert);
    useLoadAhead(ShownPrompt);
    return (
      <>
        {children}
        {alert && <ShownAlert dialog={alert} />}
        {prompt && <ShownPrompt dialog={prompt} />}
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
