/*
 * Bundles the editor kit into a draft folder, adds its type declarations and copies the result to
 * the folder named on the command line. The order matters: Vite empties its output folder first,
 * so types written earlier would be lost, and placeFiles takes what the draft holds at that
 * moment. A failure before that last step leaves the target as it was.
 */
import { rm } from 'node:fs/promises'
import { join, resolve } from 'node:path'
import { declareTypes } from './kit/declareTypes'
import { placeFiles } from './kit/placeFiles'
import { kitStyles } from './kit-styles/kitStyles'
import { Refusal } from './refusal'
import { servedFiles } from './served-files'
import { areaAliases, projectRoot } from './typescript/areas.mjs'
import { workers } from './window-config'

/** What a page imports: `editor.js` and `ai.js`, each made of the file of its name. */
const modules = ['editor', 'ai'].map((name) => join(projectRoot, 'tools', 'kit', `${name}.ts`))

/** Writes the editor kit into a folder for the pages of another project: modules, their types, and what they load by address. */
export async function run([folder, ...others]: string[]): Promise<void> {
  if (!folder || folder.startsWith('-') || others.length > 0)
    throw new Refusal('Name the one folder to write the design editor to: npm run kit -- ../my-page/brisel.')
  // npm runs scripts from the package's root and keeps the caller's folder in INIT_CWD, so
  // `../my-page/brisel` counts from where the command was typed.
  const target = resolve(process.env.INIT_CWD ?? process.cwd(), folder)
  const draft = join(projectRoot, '.brisel', `kit-${process.pid}`)
  try {
    await buildModules(draft)
    await declareTypes(modules, draft)
    await placeFiles(draft, target)
  } finally {
    await rm(draft, { recursive: true, force: true })
  }
  console.log(`The editor kit is in ${folder}. Serve it with the page, and name its assets folder as baseURL.`)
}

async function buildModules(outDir: string): Promise<void> {
  process.env.NODE_ENV = 'production'
  const { build } = await import('vite')
  // The relative base lets the built files find each other under whatever address a page serves
  // them. Entries keep their exports and get names without a hash, since pages import them by
  // name.
  await build({
    configFile: false,
    root: projectRoot,
    publicDir: false,
    base: './',
    resolve: { alias: areaAliases },
    plugins: [kitStyles(), servedFiles('assets/')],
    logLevel: 'error',
    worker: workers,
    build: {
      outDir,
      target: 'es2023',
      assetsDir: 'parts',
      modulePreload: false,
      rolldownOptions: {
        input: modules,
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: '[name].js', chunkFileNames: 'parts/[name]-[hash].js' },
      },
    },
  })
}
