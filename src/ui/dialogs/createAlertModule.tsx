import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AlertOptions } from './BaseDialog';
import { createDialogSlot } from './dialogSlot';
import { type Prompt, type PromptOptions, showPrompt } from './prompts';
import { ShownAlert, ShownPrompt } from './ShownAlert';

/** Creates functions that any code can call to show alerts and prompts, and the container that renders them. */
export function createAlertModule() {
  const alerts = createDialogSlot<AlertOptions>();
  const prompts = createDialogSlot<Prompt>();

  function AlertDialogContainer({ children }: { children?: ReactNode }) {
    const alert = alerts.useShown();
    const prompt = prompts.useShown();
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
      /** Shows an alert, replacing the current one. */
      showAlert: (options: AlertOptions, style?: StyleProp<ViewStyle>) => ({
        hideAlert: alerts.show(options, style),
      }),
      showPrompt: (options: PromptOptions, style?: StyleProp<ViewStyle>) =>
        showPrompt(prompts, options, style),
    },
  };
}

export type AlertModule = ReturnType<typeof createAlertModule>['AlertModule'];
