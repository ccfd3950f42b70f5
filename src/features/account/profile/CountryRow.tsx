import { useState } from 'react';

import { useTranslation } from '../../../i18n/useTranslation';
import { useCountry } from '../../../state/country';
import { SelectOverlay } from '../../../ui/forms/SelectOverlay';
import { SectionActionItem } from '../../../ui/SectionActionItem';
import { appTestIDs } from '../../../ui/testIDs';
import { formattedCountryOptions } from '../../addresses/countries';
import { useGetCountries } from '../../addresses/useGetCountries';
import { countryLabel } from './profileLabels';

/** Shows the country in which the customer shops. A press opens the list of countries. */
export function CountryRow() {
  const { t } = useTranslation();
  const { country, changeCountry } = useCountry();
  const { countries, getCountryNameByCode, failure } = useGetCountries();
  const [isOpen, setIsOpen] = useState(false);
  const name = countryLabel(getCountryNameByCode(country));

  const choose = (code: string) => {
    setIsOpen(false);
    if (code.toLowerCase() !== country.toLowerCase()) changeCountry(code);
  };

  return (
    <>
      <SectionActionItem
        label={t('profile.country', { country: name && `— ${name}` })}
        testID={appTestIDs.Profile.countryRegionOption}
        onPress={() => setIsOpen(true)}
      />
      <SelectOverlay
        isOpen={isOpen}
        close={() => setIsOpen(false)}
        title={t('profile.country', { country: '' })}
        options={formattedCountryOptions(countries)}
        isLoading={countries.length === 0}
        failure={failure}
        onSelect={({ id }) => choose(id)}
      />
    </>
  );
}
