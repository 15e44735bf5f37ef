import { spawnSync } from 'node:child_process'
import { existsSync, readdirSync } from 'node:fs'
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import { basename, dirname, join, relative, resolve } from 'node:path'
import { kitStyles } from './kit-styles/kitStyles'
import { Refusal } from './refusal'
import { servedFiles } from './served-files'
import { areaAliases, areas, projectRoot } from './typescript/areas.mjs'

/** The modules that a page imports, each made of the file of its name in `kit/`. */
const modules = ['editor', 'ai']

/** Writes the editor kit into a folder for the pages of another project: modules, their types, and what they load by address. */
export async function run([folder]: string[]): Promise<void> {
  if (!folder) throw new Refusal('Name the folder to write: npm run kit -- ../my-page/brisel.')
  const target = resolve(process.env.INIT_CWD ?? process.cwd(), folder)
  const isOurs = existsSync(join(target, 'editor.js')) && existsSync(join(target, 'assets'))
  if (existsSync(target) && !isOurs && readdirSync(target).length > 0)
    throw new Refusal(`There is something else in ${folder}. Name a new folder.`)
  await rm(target, { recursive: true, force: true })
  await buildModules(target)
  await declareTypes(target)
  console.log(`The editor kit is in ${folder}. Serve it with the page, and name its assets folder as baseURL.`)
}

async function buildModules(outDir: string): Promise<void> {
  process.env.NODE_ENV = 'production'
  const { build } = await import('vite')
  await build({
    configFile: false,
    root: projectRoot,
    publicDir: false,
    base: './',
    resolve: { alias: areaAliases },
    plugins: [kitStyles(), servedFiles('assets/')],
    logLevel: 'error',
    build: {
      outDir,
      target: 'es2023',
      assetsDir: 'parts',
      modulePreload: false,
      rolldownOptions: {
        input: Object.fromEntries(modules.map((name) => [name, join(projectRoot, 'tools', 'kit', `${name}.ts`)])),
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: '[name].js', chunkFileNames: 'parts/[name]-[hash].js' },
      },
    },
  })
}

/** Declarations name others by the project's import paths, which mean nothing elsewhere. */
async function declareTypes(target: string): Promise<void> {
  const draft = join(projectRoot, '.brisel', `kit-${process.pid}`)
  await mkdir(draft, { recursive: true })
  try {
    const settings = {
      extends: '../../tsconfig.json',
      compilerOptions: { noEmit: false, emitDeclarationOnly: true, rootDir: projectRoot, outDir: '.' },
      include: modules.map((name) => `../../tools/kit/${name}.ts`).concat('../../platform/**/*.d.ts'),
    }
    await writeFile(join(draft, 'tsconfig.json'), JSON.stringify(settings))
    const compiler = join(projectRoot, 'node_modules', '.bin', 'tsc')
    const { status, stdout } = spawnSync(compiler, ['-p', draft], {
      encoding: 'utf8',
      shell: process.platform === 'win32',
    })
    if (status !== 0) throw new Refusal(`The types could not be written.\n${stdout}`)
    const entries = modules.map((name) => join(draft, 'tools', 'kit', `${name}.d.ts`))
    // The list grows while it is gone through: a declaration takes along those that it names.
    const wanted = new Set(entries)
    for (const file of wanted) {
      const place = entries.includes(file) ? join(target, basename(file)) : join(target, 'types', relative(draft, file))
      const text = (await readFile(file, 'utf8')).replace(namesModule, (whole, before: string, name: string) => {
        const found = declarationOf(name, file, draft)
        if (!found) return whole
        wanted.add(found)
        const path = relative(dirname(place), join(target, 'types', relative(draft, found))).replaceAll('\\', '/')
        return `${before}'${path.startsWith('.') ? '' : './'}${path.replace(/\.d\.ts$/, '.js')}'`
      })
      await mkdir(dirname(place), { recursive: true })
      await writeFile(place, text)
    }
  } finally {
    await rm(draft, { recursive: true, force: true })
  }
}

const namesModule = /((?:\bfrom|\bimport|\bimport\(|\bmodule)\s*)['"]([^'"\n]+)['"]/g

/** The file in the draft that a module's name means, unless it is a package's. */
function declarationOf(name: string, importer: string, draft: string): string | undefined {
  const isOwn = areas.includes(name.split('/', 1)[0]!)
  if (!isOwn && !name.startsWith('.')) return undefined
  const path = isOwn ? join(draft, name) : join(dirname(importer), name)
  return [`${path}.d.ts`, join(path, 'index.d.ts')].find((file) => existsSync(file))
}
