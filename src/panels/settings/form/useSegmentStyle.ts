import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';

export function useSegmentStyle(isSelected: boolean) {
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  return {
    buttonStyle: tailwind(
      'min-h-8 px-3 rounded-xl items-center justify-center',
      isSelected
        ? 'bg-selection-light dark:bg-selection-dark'
        : 'bg-light-ui-200 dark:bg-dark-ui-200',
    ),
    color: isSelected
      ? matchThemeColor('light-ui', 'dark-ui')
      : matchThemeColor('dark-text-200', 'light-text-200'),
  };
}
