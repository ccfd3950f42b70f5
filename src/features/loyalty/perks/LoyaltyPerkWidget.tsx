/*
 * Draws one perk as a title, a description and a small button, and decides what a press on that
 * button does. The component hands its perk to a local hook, which returns the press handler. Each
 * press is reported to analytics first; unless the perk is of the copy-code type, a listing
 * limited to private sales then opens.
 */
import { View } from 'react-native';

import { Gender } from '../../../base/enums';
import { OrderByField, OrderByOption } from '../../../data/catalogue/generated';
import { PerkWidgetType } from '../../../data/commerce/generated';
import { openListing } from '../../../navigation/openListing';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Typography } from '../../../ui/Typography';
import type { Perk } from './activePerks';

const useLoyaltyPerkWidget = ({ actionCaption, title, id, type }: Perk) => {
  const { preferredGender } = useCustomer();
  const pressHandler = () => {
    // Comes before the check of the type, so presses on perks with a code are counted too. `void`
    // drops the result, so nothing below waits for the report.
    void logAppEvent(EventType.KorvelPlusExclusiveOfferClicked, {
      caption: actionCaption,
      title,
      perkId: id,
    });
    // A perk with a code opens nothing: the press is only reported.
    if (type === PerkWidgetType.CopyCode) return;
    // A customer without a preferred gender gets the women's listing.
    openListing({
      gender: preferredGender ?? Gender.Women,
      filters: { privateSalesOnly: true },
      orderBy: { field: OrderByField.Position, direction: OrderByOption.Desc },
    });
  };
  return { pressHandler };
};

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
        hitSlop={BUTTON_MARGIN}
        onPress={pressHandler}
        style={styles.button}
      />
    </View>
  );
}

/** The button is small, so its touch area is enlarged. */
const BUTTON_MARGIN = { top: 5, bottom: 5 };

const styles = createStyles({
  button: {
    height: '$unit * 7',
    marginTop: '$unit * 2',
    borderWidth: 1,
    borderColor: '$backgroundColorInverted',
  },
});
