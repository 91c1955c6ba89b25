import { AppText } from '../text/AppText';
import { textVariants } from '../text/textStyles';
import { Section } from './Section';

export const TextSections = () => (
  <Section title="AppText">
    {textVariants.map((variant) => (
      <AppText key={variant} variant={variant}>
        {variant}
      </AppText>
    ))}
    <AppText variant="body-copy" className="text-dark-text-200 dark:text-light-text-200">
      secondary
    </AppText>
    <AppText variant="body-copy" className="text-dark-text-300 dark:text-light-text-300">
      tertiary
    </AppText>
  </Section>
);
