import type { CodegenConfig } from '@graphql-codegen/cli';

const endpoint = (
  name: string,
  scalars: Record<string, string>,
  { clientDirectives = [], plugins = [] }: { clientDirectives?: string[]; plugins?: string[] },
): CodegenConfig['generates'] => {
  const source = {
    schema: [`src/data/${name}/schema.graphql`, ...clientDirectives],
    documents: `src/data/${name}/documents/*.graphql`,
  };
  return {
    [`src/data/${name}/generated.ts`]: {
      ...source,
      plugins: [
        '@graphql-codegen/typescript-operations',
        '@graphql-codegen/typed-document-node',
        './scripts/schemaPlugin.cjs',
        ...plugins,
      ],
      config: {
        enumType: 'const',
        inlineFragmentTypes: 'combine',
        strictScalars: true,
        scalars,
        documentNodeImport: '@apollo/client#TypedDocumentNode',
        useTypeImports: true,
      },
    },
    [`src/data/${name}/operations.ts`]: {
      ...source,
      plugins: ['./scripts/operationsPlugin.cjs'],
      config: { defaults: `${name}Endpoint` },
    },
  };
};

const config: CodegenConfig = {
  silent: true,
  generates: {
    ...endpoint(
      'commerce',
      { FreeRecord: 'Record<string, unknown>' },
      // Lists all request fields, because monitoring needs a rule for each. The catalogue gets no personal
      // data, so it needs no rules.
      { plugins: ['./scripts/requestFieldsPlugin.cjs'] },
    ),
    ...endpoint(
      'catalogue',
      {
        TextsByLanguage: 'Record<string, string>',
        LowestPrice: '{ amount: number | null, source: string, isFinalSale: boolean }',
      },
      // The gateway's schema lacks `@connection`, because Apollo Client removes it before it sends a query.
      { clientDirectives: ['directive @connection(key: String!, filter: [String!]) on FIELD'] },
    ),
  },
};

export default config;
