import type { ImageSourcePropType, StyleProp, TextStyle } from 'react-native';
import { Image, View } from '../primitives';
import { AppText } from '../text/AppText';
import type { TextVariant } from '../text/textStyles';
import { QuarnelButton, type QuarnelButtonProps } from './QuarnelButton';

export type ServiceButtonProps = Omit<QuarnelButtonProps, 'buttonStyle' | 'children'> & {
  title: string;
  titleVariant?: TextVariant;
  titleStyle?: StyleProp<TextStyle>;
  logoSource: ImageSourcePropType;
  logoSize?: number;
};

/** A button for signing in with a provider such as Google. */
export const ServiceButton = ({
  title,
  titleVariant = 'body-bold',
  titleStyle,
  logoSource,
  logoSize = 18,
  className,
  ...props
}: ServiceButtonProps) => (
  <QuarnelButton
    {...props}
    buttonStyle="alternative"
    className={[
      'flex-row-natural gap-x-2 min-h-10 px-4.5 rounded-2xl items-center justify-between',
      className,
    ]}
  >
    {({ color }) => (
      <>
        <Image
          source={logoSource}
          resizeMode="contain"
          style={{ width: logoSize, height: logoSize }}
        />
        <AppText
          variant={titleVariant}
          className="flex-shrink text-center"
          style={[{ color }, titleStyle]}
        >
          {title}
        </AppText>
        {/* Keep the title centred with an empty space as wide as the logo. */}
        <View style={{ width: logoSize }} />
      </>
    )}
  </QuarnelButton>
);
