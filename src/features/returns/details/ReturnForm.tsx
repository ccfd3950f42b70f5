import type { ReturnMethodFragment } from '../../../data/commerce/generated';
import type { ReturnItem } from '../returnItem';
import { useReturnContext } from '../returnRequest';
import { ReturnContent } from './ReturnContent';
import { ReturnMethods } from './ReturnMethods';
import { ReturnPolicyFooter } from './ReturnPolicyFooter';
import { ReturnShippingSectionItem } from './ReturnShippingSectionItem';

type ReturnFormProps = {
  items: readonly ReturnItem[];
  returnMethods: readonly ReturnMethodFragment[];
};

/** All that a return needs to know. While customer care has to look at a piece first, only the reasons. */
export function ReturnForm({ items, returnMethods }: ReturnFormProps) {
  const { restrictedReasonSelected } = useReturnContext();
  return (
    <>
      <ReturnContent items={items} />
      {restrictedReasonSelected ? null : (
        <>
          <ReturnShippingSectionItem />
          {returnMethods.length > 0 ? <ReturnMethods returnMethods={returnMethods} /> : null}
          <ReturnPolicyFooter />
        </>
      )}
    </>
  );
}
