import { fakeRequest } from '../fake.web';
import type { StoreReview } from './contract';

export const storeReview: StoreReview = {
  isAvailable: fakeRequest('storeReview.isAvailable', () => true),
  request: fakeRequest('storeReview.request', () => true),
};
