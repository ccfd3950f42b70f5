// Refuses what nobody uses (exports, files, requests, packages), packages that package.json doesn't declare,
// and files that import each other in a circle. In the app, what only tests read counts as unused.
import { readFileSync } from 'node:fs';
import { isBuiltin } from 'node:module';
import path from 'node:path';

import ts from 'typescript';

/** What stays although nobody here uses it. */
const exceptions = {
  'Names that documents outside this repository rely on': [
    'BrazeEventKeys',
    'EOrderInputPaymentMethod',
    'EPaymentProcessor',
    'GetHomeWidgetsDocument',
    'UNKNOWN_ERROR_CODE',
    'deleteFromApolloCache',
    'easings',
    'initRemoteConfig',
    'obfuscateFields',
    'toSeconds',
    'updateApolloQueryCache',
    'useTabNavigator',
    'withLanguage',
    'withNavigation',
    'withSalesInfo',
  ],
  'Read by the type check alone': ['CheckedTwins', '@types/jest', '@types/node', '@types/react'],
  'Packages that only other packages load': [
    '@expo/metro-runtime',
    '@react-native-firebase/app',
    'react-dom',
    'react-native-screens',
    'react-native-web',
    'react-test-renderer',
  ],
};

/**
 * This file is left out of the search, because its own list of exceptions mentions names that
 * would otherwise count as used.
 */
const self = 'scripts/imports.mjs';
const isTest = (file) => /\.(test|spec)\.tsx?$/.test(file);
const isGenerated = (file) => /^src\/data\/\w+\/(generated|operations)\.ts$/.test(file);

/** Whether an import leaves nothing behind in a bundle. */
const isForTypes = ({ importClause, isTypeOnly }) =>
  isTypeOnly ||
  importClause?.isTypeOnly ||
  (importClause?.namedBindings?.elements?.every((each) => each.isTypeOnly) && !importClause.name);

/** The top-level statements of a file: what each declares, imports and mentions. */
function readStatements(file) {
  const text = readFileSync(file, 'utf8');
  const source = ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true);
  return source.statements.map((statement) => {
    const [names, texts, imports, loads] = [new Set(), new Set(), new Set(), new Set()];
    const visit = (node) => {
      // Identifiers and literals both carry a `text`. They are kept apart because only literals
      // can name a file or a package.
      if (node.text !== undefined) (ts.isIdentifier(node) ? names : texts).add(node.text);
      // Covers `import()` and `require()`. Import and export declarations carry a
      // `moduleSpecifier` instead.
      const isCall =
        ts.isCallExpression(node) && /^(import|require)$/.test(node.expression.getText());
      const imported = isCall ? node.arguments[0] : node.moduleSpecifier;
      if (imported && ts.isStringLiteral(imported)) {
        imports.add(imported.text);
        // `imports` holds every module for the check of package.json, while `loads` leaves out
        // type imports, which can't take part in a circle at run time.
        if (!isForTypes(node)) loads.add(imported.text);
      }
      ts.forEachChild(node, visit);
    };
    visit(statement);
    const line = source.getLineAndCharacterOfPosition(statement.getStart()).line + 1;
    // One `const` statement can declare several names, also by destructuring. Any other statement
    // is treated as its own declaration, and one without a name declares nothing.
    const declarations = statement.declarationList?.declarations ?? [statement];
    return {
      place: `${file}:${line}`,
      isExported: statement.modifiers?.some(({ kind }) => kind === ts.SyntaxKind.ExportKeyword),
      declared: declarations.flatMap(
        ({ name }) => name?.text ?? name?.elements?.flatMap((each) => each.name?.text ?? []) ?? [],
      ),
      ...{ names, texts, imports, loads },
    };
  });
}

const endings = ['.ts', '.tsx', '.js', '.mjs', '.cjs'];
const folders = ['android', 'dist', 'docs', 'ios', 'node_modules', 'test-results', '.*'];
const files = ts.sys
  .readDirectory(process.cwd(), [...endings, '.png', '.mp4'], folders)
  .map((file) => path.relative('', file))
  .filter((file) => file !== self);
/**
 * Pictures and films have no statements, but they need an entry so that a text can lead to them
 * and unused ones are reported.
 */
const statements = new Map(
  files.map((file) => [file, endings.includes(path.extname(file)) ? readStatements(file) : []]),
);
const textsIn = (file) => statements.get(file).flatMap(({ texts }) => [...texts]);
const mentions = (file, name) =>
  statements.get(file).some(({ names, texts }) => names.has(name) || texts.has(name));

/** The files that a text stands for. Variants for phones and for the browser go by one name. */
const filesNamed = (text, reader) =>
  [path.join(path.dirname(reader), text), path.normalize(text.replace('<rootDir>/', ''))]
    .flatMap((place) => [place, `${place}/index`])
    .flatMap((place) => ['', '.ts', '.tsx', '.web.ts', '.web.tsx'].map((end) => place + end))
    .filter((file) => statements.has(file) && file !== reader);
const filesNamedIn = new Map(
  files.map((file) => {
    // Any literal with a dot or slash before a word character may be a path, not only an import:
    // `./home` passes, `react` doesn't.
    const texts = textsIn(file).filter((text) => /[./]\w/.test(text));
    return [file, new Set(texts.flatMap((text) => filesNamed(text, file)))];
  }),
);

// Alive is what the app's entry, the settings of a tool or a described command lead to.
const described = ['package.json', 'README.md'].flatMap((file) =>
  readFileSync(file, 'utf8').match(/[\w./-]+\.\w+/g),
);
/**
 * The search starts from the files in the root folder and those whose path package.json or
 * README.md mentions.
 */
const alive = new Set(files.filter((file) => !file.includes('/') || described.includes(file)));
// A set's loop also visits entries that are added while it runs, so this follows the links to
// their end.
for (const file of alive) filesNamedIn.get(file).forEach((other) => alive.add(other));

const findings = [];

// A circle works or breaks by the order in which a bundle happens to load it.
const visited = new Set();
/**
 * `way` holds the files from the start to here. If it is a, b, c and the next file is b, the
 * finding reads b → c → b. This test must come before the one for `visited`: every file on the way
 * has been visited already, so no circle would be found otherwise.
 */
const findCircles = (file, way) => {
  if (way.includes(file)) {
    findings.push(`A circle: ${[...way.slice(way.indexOf(file)), file].join(' → ')}`);
  }
  if (visited.has(file)) return;
  visited.add(file);
  const loads = statements.get(file).flatMap((statement) => [...statement.loads]);
  for (const other of new Set(loads.flatMap((text) => filesNamed(text, file)))) {
    findCircles(other, [...way, file]);
  }
};
files.forEach((file) => findCircles(file, []));

const kept = new Set(Object.values(exceptions).flat());
const needed = new Set();
/**
 * Remembers each name that is asked about, even if it isn't kept. The last check uses this to find
 * exceptions that have become superfluous.
 */
const isKept = (name) => {
  needed.add(name);
  return kept.has(name);
};
const report = (place, name, reason) => {
  if (!isKept(name)) findings.push(`${place}  ${name}: ${reason}`);
};

// Test files and generated files aren't judged themselves, but they still count as readers of
// others.
for (const file of files.filter((each) => !isTest(each) && !isGenerated(each))) {
  const exported = statements.get(file).filter(({ isExported }) => isExported);
  const readers = files.filter((other) => filesNamedIn.get(other).has(file));
  // Tools, journeys and the local shop exist for tests, too.
  const isForTests =
    !file.startsWith('src/') || (!alive.has(file) && /\/test[A-Z]\w*\.tsx?$/.test(file));
  if (!alive.has(file) && !(isForTests && readers.length > 0)) {
    const names = exported.flatMap(({ declared }) => declared);
    // `filter` asks about every name, where `some` would stop at the first kept one and leave the
    // others looking superfluous. A single kept name spares the whole file.
    if (names.filter(isKept).length === 0) findings.push(`${file}  nobody uses this file`);
    continue;
  }
  for (const { place, declared } of exported) {
    for (const name of declared) {
      const users = readers.filter((reader) => mentions(reader, name));
      // For a file of the app, a user counts only if it is alive itself, so a test isn't enough.
      // For files that exist for tests, any reader will do.
      if (users.some((user) => alive.has(user) || isForTests)) continue;
      // Statements that declare the name don't count, so a function that only calls itself is
      // still unused.
      const isUsedHere = statements
        .get(file)
        .some((statement) => statement.names.has(name) && !statement.declared.includes(name));
      // If the name is used here and its only outside readers are tests, neither branch reports
      // it, since the tests need the export.
      if (!isUsedHere) report(place, name, 'nobody uses it');
      else if (users.length === 0) report(place, name, 'only this file uses it, without "export"');
    }
  }
}

// A request is used through its document or one of its hooks.
for (const file of files.filter((each) => each.endsWith('/operations.ts'))) {
  // Groups the names by request: a statement that mentions a document, such as a hook, adds what
  // it declares to that document's list. Calling any name in the list then counts as sending the
  // request.
  const requests = new Map();
  for (const { declared, names } of statements.get(file)) {
    const document = [...names].find((name) => name.endsWith('Document'));
    if (document) requests.set(document, [...(requests.get(document) ?? [document]), ...declared]);
  }
  // Generated files don't count as callers, because they mention their own documents.
  const callers = [...alive].filter((other) => !isGenerated(other));
  for (const [document, names] of requests) {
    const isSent = callers.some((caller) => names.some((name) => mentions(caller, name)));
    if (!isSent) report(path.dirname(file), document, 'nobody sends this request');
  }
}

const { dependencies, devDependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
const packages = Object.keys({ ...dependencies, ...devDependencies });
const packageOf = (text) => text.split('/', text.startsWith('@') ? 2 : 1).join('/');
for (const { place, imports } of [...statements.values()].flat()) {
  for (const name of imports) {
    const isKnown = name.startsWith('.') || isBuiltin(name) || packages.includes(packageOf(name));
    if (!isKnown) report(place, packageOf(name), "package.json doesn't declare it");
  }
}
/**
 * Any literal counts, so a package that is only named in a tool's settings is used, too.
 */
const used = new Set(files.flatMap(textsIn).map(packageOf));
for (const name of packages) {
  // A path may be put together from the halves of a name.
  const isUsed = used.has(name) || name.split('/').every((half) => used.has(half));
  if (!isUsed) report('package.json', name, 'nobody uses it');
}

// Must follow all other checks, because `needed` is complete only then.
for (const name of kept) {
  if (!needed.has(name)) findings.push(`${self}  ${name}: needs no exception any more`);
}
findings.forEach((finding) => console.error(finding));
process.exit(findings.length > 0 ? 1 : 0);
