import { useTranslation } from '../../../i18n/useTranslation';
import { useLocalizeLink } from '../../website/useLocalizeLink';
import { ELinks } from '../../website/websiteLinks';

export type HelpAction = { title: string; url: string };

/** The website's pages that help with an order or a return. */
export const useHelpActions = (isReturnable: boolean): HelpAction[] => {
  const { t } = useTranslation();
  const { getLocalizedLink } = useLocalizeLink();
  return [
    ...(isReturnable
      ? [
          {
            title: t('orderDetailsViewController.actionReturnPolicyTitle'),
            url: getLocalizedLink(ELinks.RETURN_POLICY),
          },
        ]
      : []),
    {
      title: t('orderDetailsViewController.actionCustomerCareTitle'),
      url: getLocalizedLink(ELinks.CUSTOMER_CARE),
    },
    {
      title: t('orderDetailsViewController.actionContactUsTitle'),
      url: getLocalizedLink(ELinks.CONTACT_US),
    },
  ];
};
