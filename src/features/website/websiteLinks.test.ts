import { settings } from '../../base/settings/settings';
import { ELinks, localizeLink } from './websiteLinks';

test.each([
  ['en', 'ca', false, ELinks.CONTACT_US, '', 'en-ca/customer-service/contact-us/'],
  ['en', 'ca', false, ELinks.DELETE_ACCOUNT, '', 'en-ca/customer-service/contact-us'],
  ['fr', 'ca', false, ELinks.CONTACT_US, '', 'fr-ca/assistance-a-la-clientele/nous-joindre'],
  ['ko', 'kr', true, ELinks.TERMS_CONDITIONS, '', 'ko-kr/terms-conditions-kisa'],
  ['ko', 'kr', true, ELinks.PRIVACY_POLICY, '#item', 'ko-kr/privacy-policy-kisa#item'],
  ['ja', 'kr', true, ELinks.PRIVACY_POLICY, '', 'en-kr/privacy-policy-kisa'],
  ['ja', 'kr', true, ELinks.TERMS_CONDITIONS, '', 'ja-kr/terms-conditions-kisa'],
  ['fr', 'kr', true, ELinks.PRIVACY_POLICY, '', 'en-kr/privacy-policy-kisa'],
  ['fr', 'kr', true, ELinks.TERMS_CONDITIONS, '', 'fr-kr/conditions-kisa'],
  ['en', 'ca', false, ELinks.TERMS_CONDITIONS_KISA, '', 'en-ca/terms-conditions-kisa'],
  ['en', 'ca', false, ELinks.RESET_PASSWORD, '/t1', 'en-ca/account/reset-password/t1'],
])('%s in %s, consent %s: %s%s', (language, country, needsConsentForm, page, suffix, path) => {
  expect(localizeLink(page, { language, country, needsConsentForm }, suffix)).toBe(
    `${settings.websiteUrl}/${path}`,
  );
});
