/*
 * Builds the press handler for a perk's button. It reports the press and then, unless the perk has
 * a code, opens the private sales in the customer's preferred gender.
 */
import { Gender } from '../../../base/enums';
import { OrderByField, OrderByOption } from '../../../data/catalogue/generated';
import { PerkWidgetType } from '../../../data/commerce/generated';
import { openListing } from '../../../navigation/openListing';
import { useCustomer } from '../../../state/customer';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import type { Perk } from './activePerks';

export const useLoyaltyPerkWidget = ({ actionCaption, title, id, type }: Perk) => {
  const { preferredGender } = useCustomer();
  const pressHandler = () => {
    // The caption, title and id are passed by position, so their order matters.
    void logAppEvent(EventType.KorvelPlusExclusiveOfferClicked, actionCaption, title, id);
    // A code is only reported.
    if (type === PerkWidgetType.CopyCode) return;
    // The women's listing stands in when no preferred gender is known.
    openListing({
      gender: preferredGender ?? Gender.Women,
      filters: { privateSalesOnly: true },
      orderBy: { field: OrderByField.Position, direction: OrderByOption.Desc },
    });
  };
  return { pressHandler };
};
