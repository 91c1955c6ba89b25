import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { ImIcon } from '@/ui/icons/ImIcon';
import { Divider } from '@/ui/legacy/panelControls';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import type { AccountType } from '../access/accountType';
import { PanelSheet } from '../access/PanelSheet';
import type {
  GetPrivacyDetails,
  PrivacyDetails,
  PrivacyType,
} from '../access/useGetPrivacyDetails';

const accountOptions: Record<AccountType, PrivacyType[]> = {
  native: [],
  tenanted: ['orgWide'],
  library: ['libraryWide'],
};

type PrivacyOptionInfoProps = {
  getPrivacyDetails: GetPrivacyDetails;
  accountType: AccountType;
  onDismiss: () => void;
};

export function PrivacyOptionInfo(props: PrivacyOptionInfoProps) {
  const { getPrivacyDetails, accountType, onDismiss } = props;
  const { __ } = useTranslation();
  const options: PrivacyType[] = [
    'private',
    'passwordProtected',
    'secret',
    ...accountOptions[accountType],
    'public',
  ];

  return (
    <PanelSheet onDismiss={onDismiss}>
      <View className="p-4 gap-3">
        <Text accessibilityRole="header" style={styles.heading}>
          {__('Privacy')}
        </Text>
        <Text style={styles.text}>
          {__(
            'You can always share a corkel with someone by sending its link, via a QR code, or embedding it somewhere. It makes things really convenient, but that convenience comes at the cost of privacy.',
          )}
        </Text>
        <Text style={styles.text}>
          {__(
            'Here, you can choose the right combination of sharing convenience and privacy for your corkel:',
          )}
        </Text>
      </View>
      {options.map((type, index) => (
        <Fragment key={type}>
          {index > 0 && <Divider />}
          <InfoDetail {...getPrivacyDetails(type)} />
        </Fragment>
      ))}
      <View className="px-4 pt-3 pb-8 sm:pb-4 gap-2">
        <Text style={styles.note}>
          {__(
            "Privacy setting doesn't apply to invited members. They each have their own setting.",
          )}
        </Text>
        <Text style={styles.note}>
          {__('Privacy setting applies even when you embed this corkel somewhere.')}
        </Text>
      </View>
    </PanelSheet>
  );
}

const InfoDetail = ({ icon, title, infoText }: PrivacyDetails) => (
  <View
    accessible
    accessibilityLabel={`${title}\n${infoText}`}
    className="flex-row-natural px-4 py-3"
  >
    <ImIcon name={icon} size={24} color={UIColor.textGray} />
    <View className="flex-1 ms-4">
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.info}>{infoText}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  heading: { color: UIColor.body, fontSize: 20, fontWeight: '700' },
  text: { color: UIColor.body, fontSize: 14, lineHeight: 20 },
  title: { color: UIColor.body, fontSize: 16, fontWeight: '700' },
  info: { color: UIColor.caption, fontSize: 14 },
  note: { color: UIColor.caption, fontSize: 12 },
});
