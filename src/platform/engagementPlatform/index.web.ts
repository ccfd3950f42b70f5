import { fakeRequest, fakeCall } from '../fake.web';
import type { AttributeAnswer, AttributeValue, EngagementPlatform } from './contract';

const setAttribute = fakeRequest(
  'engagementPlatform.setCustomUserAttribute',
  (_key: string, _value: AttributeValue) => true,
);
const unsetAttribute = fakeRequest(
  'engagementPlatform.unsetCustomUserAttribute',
  (_key: string) => true,
);

function reportAnswer(answer: Promise<boolean>, onAnswer: AttributeAnswer) {
  answer.then(
    (result) => onAnswer(null, result),
    (error: unknown) => onAnswer(error, null),
  );
}

export const engagementPlatform: EngagementPlatform = {
  changeUser: fakeCall('engagementPlatform.changeUser'),
  setEmail: fakeCall('engagementPlatform.setEmail'),
  setCountry: fakeCall('engagementPlatform.setCountry'),
  setGender: fakeCall('engagementPlatform.setGender'),
  logCustomEvent: fakeCall('engagementPlatform.logCustomEvent'),
  setCustomUserAttribute: (key, value, onAnswer) =>
    reportAnswer(setAttribute(key, value), onAnswer),
  unsetCustomUserAttribute: (key, onAnswer) => reportAnswer(unsetAttribute(key), onAnswer),
};
