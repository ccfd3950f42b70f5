/** The server URLs in a simulated phone's bundle. The local shop answers in their place. */
export const servers = {
  APP_SYNC_API_URL: 'https://commerce.korvel.example/graphql',
  HALCYRA_API_URL: 'https://catalogue.korvel.example/graphql',
};
