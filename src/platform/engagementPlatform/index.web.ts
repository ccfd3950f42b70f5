import { asked, recorded } from '../standIn.web';
import type { AttributeAnswer, AttributeValue, EngagementPlatform } from './contract';

const setAttribute = asked(
  'engagementPlatform.setCustomUserAttribute',
  (_key: string, _value: AttributeValue) => true,
);
const unsetAttribute = asked('engagementPlatform.unsetCustomUserAttribute', (_key: string) => true);

function reportAnswer(answer: Promise<boolean>, onAnswer: AttributeAnswer) {
  answer.then(
    (result) => onAnswer(null, result),
    (error: unknown) => onAnswer(error, null),
  );
}

export const engagementPlatform: EngagementPlatform = {
  changeUser: recorded('engagementPlatform.changeUser'),
  setEmail: recorded('engagementPlatform.setEmail'),
  setCountry: recorded('engagementPlatform.setCountry'),
  setGender: recorded('engagementPlatform.setGender'),
  logCustomEvent: recorded('engagementPlatform.logCustomEvent'),
  setCustomUserAttribute: (key, value, onAnswer) =>
    reportAnswer(setAttribute(key, value), onAnswer),
  unsetCustomUserAttribute: (key, onAnswer) => reportAnswer(unsetAttribute(key), onAnswer),
};
