import type { ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../createStyles';
import { Typography } from '../Typography';

type ExampleProps = {
  name: string;
  /** For components that are made for dark backgrounds. */
  dark?: boolean;
  children: ReactNode;
};

/** One component in one state, under its name. */
export function Example({ name, dark = false, children }: ExampleProps) {
  return (
    <View style={[styles.example, dark && styles.dark]}>
      <Typography size="sm" style={styles.name}>
        {name}
      </Typography>
      {children}
    </View>
  );
}

const styles = createStyles({
  example: { padding: '$containerPadding', gap: '$unit * 2' },
  dark: { backgroundColor: '$backgroundColorInverted' },
  name: { color: '$textColorSecondary' },
});
