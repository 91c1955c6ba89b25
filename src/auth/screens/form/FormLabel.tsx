import { AppText } from '@/ui/text/AppText';

/** Stands above a field, which names itself to a screen reader. */
export const FormLabel = ({ children }: { children: string }) => (
  <AppText aria-hidden variant="body-sm" className="flex-shrink mb-2">
    {children}
  </AppText>
);
