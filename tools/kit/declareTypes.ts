import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { mkdir, readFile, rm, writeFile } from 'node:fs/promises'
import { basename, dirname, join, relative } from 'node:path'
import { textBefore } from 'basics/words'
import { Refusal } from '../refusal'
import { areas, projectRoot } from '../typescript/areas.mjs'

/** Writes the types of modules beside them, with all that these name in a folder of its own. */
export async function declareTypes(modules: readonly string[], target: string): Promise<void> {
  const draft = join(projectRoot, '.brisel', `types-${process.pid}`)
  await mkdir(draft, { recursive: true })
  try {
    await compile(modules, draft)
    const placeOf = (file: string) => join(target, 'types', relative(draft, file))
    const places = new Map(modules.map((module) => declarationIn(draft, module, target)))
    // The map grows while it is gone through: a declaration takes along those that it names.
    for (const [file, place] of places) {
      const text = (await readFile(file, 'utf8')).replace(namedModule, (whole, before: string, name: string) => {
        const named = declarationOf(name, file, draft)
        if (!named) return whole
        if (!places.has(named)) places.set(named, placeOf(named))
        return `${before}'${pathBetween(place, placeOf(named))}'`
      })
      await mkdir(dirname(place), { recursive: true })
      await writeFile(place, text)
    }
  } finally {
    await rm(draft, { recursive: true, force: true })
  }
}

async function compile(modules: readonly string[], draft: string): Promise<void> {
  const settings = {
    extends: '../../tsconfig.json',
    compilerOptions: { noEmit: false, emitDeclarationOnly: true, rootDir: projectRoot, outDir: '.' },
    include: [...modules, join(projectRoot, 'platform', '**', '*.d.ts')],
  }
  await writeFile(join(draft, 'tsconfig.json'), JSON.stringify(settings))
  const { status, stdout } = spawnSync(join(projectRoot, 'node_modules', '.bin', 'tsc'), ['-p', draft], {
    encoding: 'utf8',
    shell: process.platform === 'win32',
  })
  if (status !== 0) throw new Refusal(`The types could not be written.\n${stdout}`)
}

/** Where the compiler has put a module's declaration, and where it goes. */
function declarationIn(draft: string, module: string, target: string): readonly [file: string, place: string] {
  const file = join(draft, relative(projectRoot, module)).replace(/\.ts$/, '.d.ts')
  return [file, join(target, basename(file))]
}

const namedModule = /((?:\bfrom|\bimport|\bimport\(|\bmodule)\s*)['"]([^'"\n]+)['"]/g

/** The declaration that a module's name means, unless it is a package's. The project's import paths mean nothing elsewhere. */
function declarationOf(name: string, importer: string, draft: string): string | undefined {
  const isOwn = areas.includes(textBefore(name, '/'))
  if (!isOwn && !name.startsWith('.')) return undefined
  const path = isOwn ? join(draft, name) : join(dirname(importer), name)
  return [`${path}.d.ts`, join(path, 'index.d.ts')].find((file) => existsSync(file))
}

function pathBetween(from: string, to: string): string {
  const path = relative(dirname(from), to)
    .replaceAll('\\', '/')
    .replace(/\.d\.ts$/, '.js')
  return path.startsWith('.') ? path : `./${path}`
}
