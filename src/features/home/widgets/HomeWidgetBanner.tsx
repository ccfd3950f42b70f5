import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Button } from '../../../ui/Button';
import { createStyles } from '../../../ui/createStyles';
import { Image } from '../../../ui/images/Image';
import { appTestIDs } from '../../../ui/testIDs';
import { TextLink } from '../../../ui/TextLink';
import { Typography } from '../../../ui/Typography';
import { fitLogo } from './fitLogo';
import { HOME_WIDGET_BANNER_HEIGHT } from './heights';
import { useHomeWidgetBanner } from './useHomeWidgetBanner';

type HomeWidgetBannerProps = {
  id: string;
  imageUrl?: string;
  titleText: string;
  linkText?: string;
  linkUrl?: string;
  buttonText: string;
  style?: StyleProp<ViewStyle>;
};

/** A line of news with a logo, a link and a button that dismisses it. */
export const HomeWidgetBanner = ({
  id,
  imageUrl,
  titleText,
  linkText,
  linkUrl,
  buttonText,
  style,
}: HomeWidgetBannerProps) => {
  const { handleDismiss, handleRedirect } = useHomeWidgetBanner(id, linkUrl);
  const [logoSize, setLogoSize] = useState<{ width: number; height: number }>();
  return (
    <View accessible={false} style={[styles.row, style]}>
      {imageUrl ? (
        <View style={styles.logoRoom}>
          <Image
            source={{ uri: imageUrl }}
            resizeMode="contain"
            onLoad={(loaded) => setLogoSize(fitLogo(loaded))}
            style={[styles.logo, logoSize]}
            testID="logoImage"
          />
        </View>
      ) : null}
      <View style={styles.text}>
        <Typography size="md" testID={appTestIDs.Home.bannerText}>
          {`${titleText} `}
          {linkText && linkUrl ? (
            <TextLink
              size="md"
              onPress={handleRedirect}
              style={styles.link}
              testID={appTestIDs.Home.bannerLinkButton}
            >
              {linkText}
            </TextLink>
          ) : null}
        </Typography>
      </View>
      <View style={styles.dismiss}>
        <Button
          variant="tertiary"
          size="sm"
          title={buttonText}
          accessibilityLabel={`${buttonText}, ${titleText}`}
          onPress={handleDismiss}
          testID={appTestIDs.Home.dismissButton}
        />
      </View>
    </View>
  );
};

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HOME_WIDGET_BANNER_HEIGHT,
    paddingVertical: '$unit * 2',
    backgroundColor: '$backgroundColorContainer',
    borderBottomWidth: 1,
    borderBottomColor: '$backgroundColorDefault',
  },
  // Reserves the usual width of a logo, so that the text doesn't wrap again once the logo has loaded.
  logoRoom: { minWidth: '$unit * 20', marginLeft: '$containerPadding' },
  logo: { height: '$unit * 4', width: '$unit * 20' },
  text: { flex: 1, marginHorizontal: '$containerPadding' },
  // Enlarges the link's touch area in browsers without moving the text. On phones, a `Text` inside a `Text`
  // ignores its padding.
  link: { paddingTop: 19, paddingBottom: 7 },
  dismiss: { marginVertical: '$unit * -2' },
});
