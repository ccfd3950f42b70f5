import { createEventChannel } from '../eventChannel.web';
import { askLocalShop } from '../localShop.web';
import { asked, recorded } from '../standIn.web';
import type {
  AllCategoriesAndBrands,
  CatalogueMetadata,
  MetadataEventPayloads,
  RawMetadata,
} from './contract';

const channel = createEventChannel<MetadataEventPayloads>();

/** What a shell holds from its last update; a new page begins without. */
let held: { metadata?: AllCategoriesAndBrands; rawMetadata?: RawMetadata } = {};

async function update(language: string, country: string) {
  const ask = async (path: string) =>
    JSON.parse(await askLocalShop(`/shell/${path}`, { language, country }));
  try {
    const [brands, categories, rawMetadata] = await Promise.all(
      ['brands', 'categories', 'facets'].map(ask),
    );
    held = { metadata: { brands, categories }, rawMetadata };
    channel.emit('MetadataRefreshed', held.metadata);
    channel.emit('RawMetadataRefreshed', held.rawMetadata);
  } catch {
    // Like the native module: without an answer there is no event.
  }
}

export const catalogueMetadata: CatalogueMetadata = {
  initialMetadata: asked('catalogueMetadata.initialMetadata', async () => held.metadata),
  initialRawMetadata: asked('catalogueMetadata.initialRawMetadata', async () => held.rawMetadata),
  updateMetadata: recorded(
    'catalogueMetadata.updateMetadata',
    (language: string, country: string) => {
      void update(language, country);
    },
  ),
  addListener: channel.addListener,
};
