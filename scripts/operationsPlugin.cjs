const { Kind } = require('graphql');

/** Writes the hooks that screens use: two for each query, one for each mutation. */
module.exports.plugin = (schema, files, { defaults }) => {
  const operations = files
    .flatMap((file) => file.document.definitions)
    .filter(({ kind }) => kind === Kind.OPERATION_DEFINITION);
  const content = operations.flatMap(({ name, operation }) => {
    const stem = name.value[0].toUpperCase() + name.value.slice(1);
    const kinds = operation === 'mutation' ? ['Mutation'] : ['Query', 'LazyQuery'];
    return kinds.map(
      (kind) =>
        `export const use${stem}${kind} = create${kind}(documents.${stem}Document, ${defaults});`,
    );
  });
  const factories = [...new Set(content.map((line) => /create\w+/.exec(line)[0]))].sort();
  return {
    prepend: [
      '// Written by scripts/generate.mjs.',
      `import { ${[defaults, ...factories].join(', ')} } from '../operationFactory';`,
      `import * as documents from './generated';\n`,
    ],
    content: content.join('\n'),
  };
};
