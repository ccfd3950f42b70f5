import { useNavigation } from '@react-navigation/native';
import { Platform, View } from 'react-native';
import { SvgUri } from 'react-native-svg';

import { EPaymentMethod } from '../../../base/enums';
import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { externalUrl } from '../../../platform/externalUrl';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { createStyles } from '../../../ui/createStyles';
import { TextLink } from '../../../ui/TextLink';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import type { KlarnaMessage } from './readKlarnaMessage';
import { useKlarnaOnSiteMessaging } from './useKlarnaOnSiteMessaging';

const useKlarnaOnSiteMessagingComponent = (uri: string) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return {
    handleLink() {
      void logAppEvent(EventType.SelectPaymentLearnMoreClicked, EPaymentMethod.KLARNA);
      navigation.navigate(ERoute.WEB_VIEW, { uri, backButton: { label: t('header.back') } });
    },
  };
};

/** Klarna's message about an order, with its logo and a link to learn more. */
function KlarnaOnSiteMessaging({ text, actionLabel, actionUrl, logoUrl }: KlarnaMessage) {
  const { handleLink } = useKlarnaOnSiteMessagingComponent(actionUrl);
  const logo = <SvgUri uri={externalUrl(logoUrl)} width={38} height={9} onError={() => {}} />;
  // Only iOS renders an image in the middle of a text.
  return Platform.OS === 'ios' ? (
    <View style={styles.row}>
      <Typography size="sm" uppercase style={styles.text}>
        {text} {logo}{' '}
        <TextLink size="sm" uppercase onPress={handleLink} style={styles.text}>
          {actionLabel}
        </TextLink>
      </Typography>
    </View>
  ) : (
    <View style={styles.row}>
      <Typography size="sm" uppercase style={styles.text}>{`${text} `}</Typography>
      {logo}
      <Typography size="sm"> </Typography>
      <Touchable accessibilityRole="link" hitSlop={LINK_MARGIN} onPress={handleLink}>
        <Typography size="sm" uppercase underline style={styles.text}>
          {actionLabel}
        </Typography>
      </Touchable>
    </View>
  );
}

/**
 * Enlarges the link's touch area. It must not cover the name "Klarna" above, because a press there selects
 * Klarna.
 */
const LINK_MARGIN = { top: 16, bottom: 16, left: 5, right: 20 };

const styles = createStyles({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: '$unit' },
  text: { color: '$textColorSecondary' },
});

/** Rendered under the name "Klarna" in the list of payment methods. Empty until there is a message. */
export function KlarnaLine() {
  const { klarnaOnSiteMessagingData } = useKlarnaOnSiteMessaging();
  return klarnaOnSiteMessagingData ? (
    <KlarnaOnSiteMessaging {...klarnaOnSiteMessagingData} />
  ) : null;
}
