/*
 * Shows one section or screen of the gallery at a time, chosen by the part of the address after
 * `#`. A press in the menu only changes the address. The browser then fires `hashchange`,
 * `useSyncExternalStore` reads the new name, and the page renders it, so links and the back button
 * work the same way.
 */
import { useSyncExternalStore } from 'react';
import { ScrollView, View } from 'react-native';

import { createStyles } from '../createStyles';
import { Touchable } from '../Touchable';
import { Typography } from '../Typography';
import { GalleryProviders } from './GalleryProviders';
import { screens, sections } from './sections';

/**
 * Sections come first, so the first section is the default page.
 */
const names = [...Object.keys(sections), ...Object.keys(screens)];

/**
 * Defined outside the component to stay the same function. A new one at each render would make
 * React subscribe again each time.
 */
const watchAddress = (onChange: () => void) => {
  window.addEventListener('hashchange', onChange);
  return () => window.removeEventListener('hashchange', onChange);
};

const partInAddress = () => window.location.hash.slice(1);

/** Shows every component in all its states, for browser tests and for developers. */
export function ComponentsPage() {
  const asked = useSyncExternalStore(watchAddress, partInAddress);
  // An empty or unknown name falls back to the first. The check also keeps inherited keys such as
  // `toString` out of the lookups below.
  const name = names.includes(asked) ? asked : (names[0] ?? '');
  const Section = sections[name];
  const Screen = screens[name];
  return (
    <GalleryProviders>
      <View style={styles.page}>
        <View style={styles.menu}>
          {names.map((part) => (
            <Touchable
              key={part}
              accessibilityRole="link"
              onPress={() => window.location.assign(`#${part}`)}
              style={styles.link}
            >
              <Typography size="sm" bold={part === name}>
                {part}
              </Typography>
            </Touchable>
          ))}
        </View>
        {Section ? (
          <ScrollView key={name} testID="components" keyboardShouldPersistTaps="handled">
            <Section />
          </ScrollView>
        ) : null}
        {Screen ? (
          <View key={name} testID="components" style={styles.screen}>
            <Screen />
          </View>
        ) : null}
      </View>
    </GalleryProviders>
  );
}

const styles = createStyles({
  page: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  menu: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: '$unit',
    borderBottomWidth: 1,
    borderColor: '$dividerColor',
  },
  link: { paddingVertical: '$unit * 2', paddingHorizontal: '$unit' },
  screen: { flex: 1 },
});
