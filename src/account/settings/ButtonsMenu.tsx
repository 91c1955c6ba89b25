/*
 * Draws the settings menu as titled sections of rows, and reports each press through select
 * without navigating itself. The user's role and tenant decide which rows appear. The same menu
 * fills a phone's screen or forms a fixed column on a tablet.
 */
import { CorkelUser } from '@/api/people/CorkelUser';
import { mainSiteId } from '@/core/connection/connectionConfig';
import { useFormFactor } from '@/core/layout/useLayout';
import type { StoredUser } from '@/core/store/appSlice';
import { useTranslation } from '@/i18n/IntlProvider';
import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon } from '@/ui/icons/ImIcon';
import { ScrollView, View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { type Panel, panelIcon, panelTitle } from './panels';

type ButtonsMenuProps = {
  user: StoredUser | null;
  /** The page shown next to the menu. Only set on tablets. */
  selected?: Panel;
  /**
   * The parent decides what a press does: open a new screen or swap the page beside the menu.
   */
  select: (panel: Panel) => void;
};

export function ButtonsMenu({ user, selected, select }: ButtonsMenuProps) {
  const { __ } = useTranslation();
  const isTablet = useFormFactor() === 'tablet';
  // Both conditions must hold. A null user has no role and so never sees the company section.
  const isOwner = CorkelUser.isNonNativeAdmin(user) && user?.role === 'owner';
  // A plain function rather than a component, so it can be called once for each section. On
  // phones, selected is undefined and no row is highlighted.
  const rows = (panels: Panel[]) =>
    panels.map((panel) => (
      <Button
        key={panel}
        panel={panel}
        isSelected={panel === selected}
        onPress={() => select(panel)}
      />
    ));

  // The last row of the first section depends on the tenant: "referrals" for users of the main
  // site, "developer" for the others.
  return (
    <View
      className={[
        'bg-light-ui dark:bg-dark-ui',
        isTablet
          ? 'w-[280px] border-e-hairline border-dark-text-400 dark:border-light-text-400'
          : 'flex-1',
      ]}
    >
      <ScrollView contentContainerClassName="pb-8">
        <SectionTitle title={__('Me')} />
        {rows([
          'basic',
          'password',
          'communications',
          user?.tenant_id === mainSiteId ? 'referrals' : 'developer',
        ])}
        {isOwner && <SectionTitle title={__('Company')} />}
        {isOwner && rows(['admin'])}
        <SectionTitle title={__('Danger zone')} />
        {rows(['delete-account'])}
      </ScrollView>
    </View>
  );
}

/**
 * The header role lets screen readers announce these titles as headings.
 */
const SectionTitle = ({ title }: { title: string }) => (
  <AppText
    variant="body-sm-bold"
    accessibilityRole="header"
    className="px-4 pt-6 pb-2 text-dark-text-200 dark:text-light-text-200"
  >
    {title}
  </AppText>
);

type ButtonProps = { panel: Panel; isSelected: boolean; onPress: () => void };

/**
 * Colour and bold text show the selection to the eye, and accessibilityState tells it to screen
 * readers.
 */
const Button = ({ panel, isSelected, onPress }: ButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityState={{ selected: isSelected }}
    className="flex-row-natural items-center min-h-14 px-4 py-2"
    onPress={onPress}
  >
    <ImIcon
      name={panelIcon(panel)}
      size={24}
      className={isSelected ? 'text-[#FEC006]' : 'text-dark-text-200 dark:text-light-text-200'}
    />
    <AppText variant={isSelected ? 'body-bold' : 'body-copy'} className="flex-1 ms-4">
      {panelTitle(panel)}
    </AppText>
  </PressableOpacity>
);
