import { createEventChannel } from '../eventChannel.web';
import { fakeRequest, fakeCall } from '../fake.web';
import { fetchFromLocalShop } from '../localShop.web';
import type {
  AllCategoriesAndBrands,
  CatalogueMetadata,
  MetadataEventPayloads,
  RawMetadata,
} from './contract';

const channel = createEventChannel<MetadataEventPayloads>();

/** The data of the last update, which the native shell keeps, too. Empty after a reload. */
let held: { metadata?: AllCategoriesAndBrands; rawMetadata?: RawMetadata } = {};

async function update(language: string, country: string) {
  const ask = async (path: string) =>
    JSON.parse(await fetchFromLocalShop(`/shell/${path}`, { language, country }));
  try {
    const [brands, categories, rawMetadata] = await Promise.all(
      ['brands', 'categories', 'facets'].map(ask),
    );
    held = { metadata: { brands, categories }, rawMetadata };
    channel.emit('MetadataRefreshed', held.metadata);
    channel.emit('RawMetadataRefreshed', held.rawMetadata);
  } catch {
    // If the request fails, there is no event, as in the native module.
  }
}

export const catalogueMetadata: CatalogueMetadata = {
  initialMetadata: fakeRequest('catalogueMetadata.initialMetadata', async () => held.metadata),
  initialRawMetadata: fakeRequest(
    'catalogueMetadata.initialRawMetadata',
    async () => held.rawMetadata,
  ),
  updateMetadata: fakeCall(
    'catalogueMetadata.updateMetadata',
    (language: string, country: string) => {
      void update(language, country);
    },
  ),
  addListener: channel.addListener,
};
