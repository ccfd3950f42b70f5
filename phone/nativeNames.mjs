import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import process from 'node:process';

const isSource = { android: /\.(java|kt|h|cpp)$/, ios: /\.(mm?|h|cpp|swift)$/ };

/** The native sources of all dependencies, as one text. */
function readNativeSources(platform) {
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'));
  const expo = readdirSync('node_modules').filter((name) => name.startsWith('expo-'));
  const isNative = /^(android|ios|apple|common|shared|React|ReactAndroid|ReactCommon|Libraries)$/i;
  const folders = [...Object.keys(dependencies), ...expo].flatMap((name) => {
    const library = path.join('node_modules', name);
    const parts = readdirSync(library).filter((part) => isNative.test(part));
    return parts.map((part) => path.join(library, part));
  });
  const texts = folders.flatMap((folder) =>
    readdirSync(folder, { recursive: true })
      .filter((file) => isSource[platform].test(file))
      .map((file) => readFileSync(path.join(folder, file), 'utf8')),
  );
  return texts.join('\n');
}

/** The ways in which native code declares a module's name. */
const declaration =
  /(?:= |return |Name\()"(\w+)"|(?:RCT_EXPORT_MODULE\(|@implementation (?:RCT)?)(\w+)|\bNative(\w+)Spec\b|\bReactNativeFirebase(\w+)/g;

/**
 * Finds the native modules of the dependencies, and all words in their sources. A method exists if its name
 * is one of these words.
 */
export function readNativeNames(platform) {
  const sources = readNativeSources(platform);
  const modules = [...sources.matchAll(declaration)].map(
    ([, quoted, exported, specified, firebase]) =>
      quoted ?? exported ?? specified ?? `RNFB${firebase}`,
  );
  return { modules: [...new Set(modules)], words: [...new Set(sources.match(/\w+/g))] };
}

/**
 * What the generated native projects declare: URL schemes, permissions, and the changes of the phone that Android
 * leaves to the running app.
 */
export function readDeclarations() {
  const cli = 'node_modules/expo/bin/cli';
  const text = execFileSync(process.execPath, [cli, 'config', '--type', 'introspect', '--json'], {
    encoding: 'utf8',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  const { android, ios } = JSON.parse(text)._internal.modResults;
  const attributes = JSON.stringify(android.manifest).matchAll(/"android:\w+":"([^"]*)"/g);
  return {
    android: [...attributes].flatMap(([, value]) => value.split('|')),
    ios: [...ios.infoPlist.LSApplicationQueriesSchemes, ...Object.keys(ios.infoPlist)],
  };
}
