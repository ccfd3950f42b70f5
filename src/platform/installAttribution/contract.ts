/** What Apple's search ads know about this installation. */
export type SearchAdsAttribution = {
  attribution?: boolean;
  campaignId?: number;
  keywordId?: number;
  adGroupId?: number;
  'iad-campaign-id'?: string;
  'iad-keyword-id'?: string;
  'iad-adgroup-id'?: string;
};

export type InstallAttribution = {
  /** Android: the query string of the referrer that Google Play has kept. */
  playInstallReferrer(): Promise<string | null | undefined>;
  /** iOS: the search ad that led to the installation, if any. */
  searchAdsAttribution(): Promise<SearchAdsAttribution | null | undefined>;
};
