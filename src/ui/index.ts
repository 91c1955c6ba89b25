// Import the design kit from here in screens that use many of its parts. The kit's own files and the startup screens
// import individual files instead, because this file loads the whole kit.

export { Image, Pressable, SafeAreaView, ScrollView, Text, View } from './primitives';
export { buildNavigationTheme } from './theme/buildNavigationTheme';
export { colorWithAlpha, hexToRgbString, rgbStringToHex } from './theme/colorStrings';
export { getColor, type PaletteColor } from './theme/palette';
export { TailwindContainer, useTailwind, useTailwindEnvironment } from './theme/TailwindContainer';
export { SystemThemeProvider, ThemeContext, ThemeProvider } from './theme/ThemeProvider';
export { tw } from './theme/tw';
export { useAugmentedTailwind } from './theme/useAugmentedTailwind';
export {
  useDefaultBackgroundColorClass,
  useDefaultTextColorClass,
  useSelectedTextColorStyle,
  useSeparatorStyles,
  useTheme,
  useThemeMatcher,
} from './theme/useTheme';

export { useQuarnelFonts } from './useQuarnelFonts';
export { AnimatedIcon, Icon, allIcons, type IconName } from './icons/Icon';
export { AnimatedImIcon, ImIcon, type ImIconName } from './icons/ImIcon';
export { ReanimatedIcon, ReanimatedImIcon } from './icons/ReanimatedIcon';
export { AnimatedAppText, AppText } from './text/AppText';
export { AppAutolink } from './text/AppAutolink';
export { AuthText } from './text/AuthText';
export { CompoundText } from './text/CompoundText';
export { useFormattedDateTime, useRelativeDateTime } from './text/dateTexts';
export { ReanimatedAppText } from './text/ReanimatedAppText';
export { secondaryTextClass } from './text/secondaryTextClass';
export { getAuthTextStyle, getTextStyle, type TextVariant } from './text/textStyles';
export { WallSubtitle } from './text/WallSubtitle';

export { MentionInput, type MentionInputHandle } from './mentions/MentionInput';
export { parseMentionValue, type MentionValue } from './mentions/mentionValue';
export { InlineHtmlText } from './text/InlineHtmlText';

export { EmojiImage } from './images/EmojiImage';
export { ProcessedExpoImage } from './images/ProcessedExpoImage';
export { ProcessedImage } from './images/ProcessedImage';

export type { ButtonStyle } from './buttons/buttonColors';
export { IconButton } from './buttons/IconButton';
export { PlainButton, PlainButtonStyles } from './buttons/PlainButton';
export { PlainIconButton } from './buttons/PlainIconButton';
export { PressableOpacity } from './buttons/PressableOpacity';
export { QuarnelButton } from './buttons/QuarnelButton';
export { RoundedButton } from './buttons/RoundedButton';
export { ServiceButton } from './buttons/ServiceButton';
export {
  MINIMUM_TAPPABLE_SIZE,
  resolveHitSlop,
  useMinimumTappableArea,
} from './buttons/tappableArea';
export { TextButton } from './buttons/TextButton';

export { Switch } from './fields/Switch';
export { AppCheckBox } from './fields/AppCheckBox';
export { AppTextInput } from './fields/AppTextInput';
export { DateTimeField } from './fields/DateTimeField';
export { ItemSeparator } from './fields/ItemSeparator';
export { TextField, type TextFieldHandle } from './fields/TextField';

export { GalleryItem } from './lists/GalleryItem';
export { generateGetItemLayoutFunction } from './lists/generateGetItemLayoutFunction';
export { ListItem, type ListItemProps } from './lists/ListItem';
export { PressableHighlightListItem } from './lists/PressableHighlightListItem';
export { QuarnelList, QuarnelListItem } from './lists/QuarnelList';
export { QuarnelListDivider } from './lists/QuarnelListDivider';
export { Spacer } from './lists/Spacer';

// Dialogs that a screen renders itself. To show an alert or toast from anywhere, import `AlertModule` from
// `dialogs/AlertDialogContainer` or `showNotification` from `notifications/NotificationContainer`.
export { AlertDialog } from './dialogs/AlertDialog';
export { BaseDialog, MODAL_MIN_WIDTH, type AlertOptions } from './dialogs/BaseDialog';
export {
  BOX_POINTER_ARROW_HEIGHT,
  BOX_POINTER_ARROW_WIDTH,
  BoxPointerArrow,
} from './dialogs/BoxPointerArrow';
export { CenterBoxModal } from './dialogs/CenterBoxModal';
export { createAlertModule, type AlertModule } from './dialogs/createAlertModule';
export { Dialog } from './dialogs/Dialog';
export { KeyboardAvoidingDialogContainerView } from './dialogs/KeyboardAvoidingDialogContainerView';
export type { PromptResult } from './dialogs/prompts';
export { SchedulePostDialog } from './dialogs/SchedulePostDialog';
export { useAlertDialog, usePromptDialog } from './dialogs/useAlertDialog';
export { withModal, type ModalHandle } from './dialogs/withModal';
export {
  createNotificationModule,
  type NotificationModule,
} from './notifications/createNotificationModule';

export { BottomDrawerModal } from './drawers/BottomDrawerModal';
export { Panel } from './drawers/Panel';
export { PanelHeader } from './drawers/PanelHeader';
export { VerticalDrawer, type VerticalDrawerHandle } from './drawers/VerticalDrawer';
export { BaseHeader } from './headers/BaseHeader';
export { FocusAwareStatusBar } from './headers/FocusAwareStatusBar';
export { useNavBarColor } from './headers/NavBarBackground';
export { NavigationHeader } from './headers/NavigationHeader';
export { DynamicPopoverModalNew } from './popovers/DynamicPopoverModalNew';
export { LongPressGestureHandler } from './popovers/LongPressGestureHandler';
export { PopoverModal } from './popovers/PopoverModal';

export { useAnimatedLayout } from './motion/useAnimatedLayout';
export { useAnimationDuration } from './motion/useAnimationDuration';
export { useKeyboardEffect } from './motion/useKeyboardEffect';
export { usePressedState } from './motion/usePressedState';
export { useReanimatedKeyboardHeight } from './motion/useReanimatedKeyboardHeight';
export { useWithTiming } from './motion/useWithTiming';

export { DottedBackground } from './DottedBackground';
export { HexagonView } from './honeycomb/HexagonView';
export { Honeycomb, HoneycombSlot } from './honeycomb/Honeycomb';
export { IndicatorWrapper } from './IndicatorWrapper';
export { AppLoadingIndicator } from './loading/AppLoadingIndicator';
export { BouncingCircles } from './loading/BouncingCircles';
export { LoadingProgressIndicator } from './loading/LoadingProgressIndicator';
export { LoadingSpinner } from './loading/LoadingSpinner';
export { Skeleton, SkeletonContainer } from './loading/Skeleton';
