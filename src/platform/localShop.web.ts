/** Fetches from the local shop what a native shell would deliver. */
export async function fetchFromLocalShop(
  path: string,
  query: { readonly [name: string]: string } = {},
): Promise<string> {
  const known = Object.entries(query).filter(([, value]) => value !== '');
  const response = await fetch(`${path}?${new URLSearchParams(known).toString()}`);
  if (!response.ok) throw new Error(`The local shop answers ${path} with ${response.status}`);
  return response.text();
}
