import type { ReactElement, ReactNode } from 'react';

import { RichText } from '../../../i18n/RichText';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Container } from '../../../ui/layout/Container';
import { Typography } from '../../../ui/Typography';

type CheckoutLegalNoticeProps = {
  text:
    | string
    | {
        /** Rich text: `<0>…</0>` is the first link, `<1>…</1>` the second one. */
        children: string;
        components: readonly ReactElement<{ children?: ReactNode }>[];
      };
};

/** A notice that the law requires next to the prices. */
export function CheckoutLegalNotice({ text }: CheckoutLegalNoticeProps) {
  return (
    <Container>
      <GridRow>
        <GridColumn size={3} />
        <GridColumn size={9}>
          <Typography size="sm">
            {typeof text === 'string' ? (
              text
            ) : (
              <RichText
                text={text.children}
                components={Object.fromEntries(text.components.entries())}
              />
            )}
          </Typography>
        </GridColumn>
      </GridRow>
    </Container>
  );
}
