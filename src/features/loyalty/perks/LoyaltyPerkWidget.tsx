import { View } from 'react-native';

import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import type { Perk } from './activePerks';
import { useLoyaltyPerkWidget } from './useLoyaltyPerkWidget';

export function LoyaltyPerkWidget({ perk }: { perk: Perk }) {
  const { pressHandler } = useLoyaltyPerkWidget(perk);
  return (
    <View>
      <Typography bold>{perk.title}</Typography>
      <Typography>{perk.description}</Typography>
      <Button
        variant="secondary"
        size="sm"
        title={perk.actionCaption ?? ''}
        onPress={pressHandler}
        style={styles.button}
      />
    </View>
  );
}

const styles = createStyles({
  button: {
    height: '$unit * 7',
    marginTop: '$unit * 2',
    borderWidth: 1,
    borderColor: '$backgroundColorInverted',
  },
});
