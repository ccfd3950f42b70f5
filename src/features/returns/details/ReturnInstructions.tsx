import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { RichText } from '../../../i18n/RichText';
import { useTranslation } from '../../../i18n/useTranslation';
import { BulletList } from '../../../ui/BulletList';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { TextLink } from '../../../ui/TextLink';
import { useOpenExternalUrl } from '../../../ui/toasts/useOpenExternalUrl';
import { Typography } from '../../../ui/Typography';
import { CUSTOMER_CARE_EMAIL, EReturnReason } from '../../orders/orderEnumerations';

const instructions = {
  [EReturnReason.itemReceivedDamaged]: {
    intro: 'returnInstructions.itemReceivedDamaged.intro',
    info: 'returnInstructions.itemReceivedDamaged.info',
  },
  [EReturnReason.wrongItemSent]: {
    intro: 'returnInstructions.wrongItemSent.intro',
    info: 'returnInstructions.wrongItemSent.info',
  },
} as const;

/**
 * For a damaged or wrong item: asks the customer to write to customer care. Renders nothing for other
 * reasons.
 */
export function ReturnInstructions({ reason }: { reason: EReturnReason }) {
  const { t, list } = useTranslation();
  const navigation = useNavigation();
  const openOutside = useOpenExternalUrl();
  if (reason !== EReturnReason.itemReceivedDamaged && reason !== EReturnReason.wrongItemSent) {
    return null;
  }
  const { intro, info } = instructions[reason];
  const writeLetter = () => openOutside(`mailto:${CUSTOMER_CARE_EMAIL}`);
  return (
    <View style={styles.block}>
      <Typography>
        <RichText
          messageKey={intro}
          components={{ TextLink: <TextLink hasLargeTouchTarget onPress={writeLetter} /> }}
        />
      </Typography>
      <View>
        <BulletList list={list(info)} />
      </View>
      <Button
        variant="secondary"
        size="sm"
        title={t('returnInstructions.goBack')}
        onPress={() => navigation.goBack()}
      />
    </View>
  );
}

const styles = createStyles({ block: { marginTop: '$unit * 2', gap: '$unit * 3' } });
