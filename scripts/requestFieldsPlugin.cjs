const { Kind, isInputObjectType } = require('graphql');

/**
 * Lists the names of all variables and input fields of requests, because monitoring needs a rule for each.
 */
module.exports.plugin = (schema, files) => {
  const inputs = Object.values(schema.getTypeMap()).filter(isInputObjectType);
  const variables = files
    .flatMap((file) => file.document.definitions)
    .filter(({ kind }) => kind === Kind.OPERATION_DEFINITION)
    .flatMap(({ variableDefinitions }) => variableDefinitions);
  const names = new Set([
    ...inputs.flatMap((input) => Object.keys(input.getFields())),
    ...variables.map(({ variable }) => variable.name.value),
  ]);
  const members = [...names].sort().map((name) => `'${name}'`);
  return `export type RequestField = ${members.join(' | ')};`;
};
