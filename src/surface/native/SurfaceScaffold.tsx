import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLayout } from '@/core/layout/useLayout';
import { useLocale } from '@/i18n/IntlProvider';
import { FocusAwareStatusBar } from '@/ui/headers/FocusAwareStatusBar';
import { View, type ClassName } from '@/ui/primitives';
import { Slot, type SlotContent } from '@/ui/Slot';

type Style = StyleProp<ViewStyle>;

type SurfaceScaffoldProps = {
  Header: SlotContent;
  headerContainerStyle?: Style;
  headerContainerClassName?: ClassName;
  Content: SlotContent;
  contentContainerStyle?: Style;
  contentContainerClassName?: ClassName;
  /** Shown below the content, unless there is a side bar. */
  Footer?: SlotContent;
  footerContainerStyle?: Style;
  footerContainerClassName?: ClassName;
  /** Only shown on a tablet in landscape. */
  Sidebar?: SlotContent;
  sidebarContainerStyle?: Style;
  sidebarContainerClassName?: ClassName;
  Background?: SlotContent;
  style?: Style;
  className?: ClassName;
};

/** The layout of a board's screen. Keeps everything except the background inside the safe area. */
export function SurfaceScaffold(props: SurfaceScaffoldProps) {
  const { Header, Content, Footer, Sidebar, Background, style, className } = props;
  const { isTablet, isLandscape } = useLayout();
  const { rtl } = useLocale();
  const insets = useSafeAreaInsets();
  const hasSidebar = Boolean(Sidebar) && isTablet && isLandscape;

  const sides = { paddingLeft: insets.left, paddingRight: insets.right };
  const top = { paddingTop: insets.top };
  const bottom = { paddingBottom: insets.bottom };
  const [startSide, endSide] = rtl
    ? [{ paddingRight: insets.right }, { paddingLeft: insets.left }]
    : [{ paddingLeft: insets.left }, { paddingRight: insets.right }];

  return (
    <View className="flex-1 bg-black" style={hasSidebar && top}>
      <FocusAwareStatusBar translucent barStyle={hasSidebar ? 'light-content' : 'use-theme'} />
      <View
        className={[
          'flex-1 flex-row-natural overflow-hidden',
          hasSidebar && 'rounded-t-2xl',
          className,
        ]}
        style={style}
      >
        <View className="flex-1">
          <View className="flex-1">
            {Background && (
              <View style={StyleSheet.absoluteFill}>
                <Slot content={Background} />
              </View>
            )}
            <Part
              content={Header}
              className={props.headerContainerClassName}
              style={[hasSidebar ? startSide : [top, sides], props.headerContainerStyle]}
            />
            <Part
              content={Content}
              className={['flex-1', props.contentContainerClassName]}
              style={[hasSidebar ? [bottom, startSide] : sides, props.contentContainerStyle]}
            />
          </View>
          {Footer && !hasSidebar && (
            <Part
              content={Footer}
              className={props.footerContainerClassName}
              style={[bottom, sides, props.footerContainerStyle]}
            />
          )}
        </View>
        {hasSidebar && (
          <Part
            content={Sidebar!}
            className={props.sidebarContainerClassName}
            style={[bottom, endSide, props.sidebarContainerStyle]}
          />
        )}
      </View>
    </View>
  );
}

type PartProps = { content: SlotContent; className?: ClassName; style: Style };

const Part = ({ content, className, style }: PartProps) => (
  <View className={className} style={style}>
    <Slot content={content} />
  </View>
);
