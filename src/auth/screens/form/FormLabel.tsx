import { AppText } from '@/ui/text/AppText';

/** The label above a field. Hidden from screen readers, because the field has its own accessibility label. */
export const FormLabel = ({ children }: { children: string }) => (
  <AppText aria-hidden variant="body-sm" className="flex-shrink mb-2">
    {children}
  </AppText>
);
