import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { mkdir, readdir, rename, rm, stat, utimes, writeFile } from 'node:fs/promises'
import { isBuiltin } from 'node:module'
import { join } from 'node:path'
import { textBefore } from 'basics/words'
import { bundleAliases, bundleScript } from './bundle-script'
import { filesBelow } from './filesBelow'
import { areas, projectRoot } from './typescript/areas.mjs'

interface BuiltStudio {
  /** The built page with everything that it loads by address. */
  readonly window: string
  /** The host process as one module with the face of `platform/host`. */
  readonly host: string
  /** The classic script that connects the page with the host. */
  readonly startUpScript: string
}

const builds = join(projectRoot, '.brisel', 'builds')
const keptBuilds = 6
const hourMs = 3_600_000

/**
 * The studio as it stands in the checkout. Each state of the sources has a folder of its own, made once and never changed
 * afterwards, so that any number of studios, tests and benchmarks run side by side.
 */
export async function buildStudio(): Promise<BuiltStudio> {
  const folder = join(builds, fingerprint())
  const built: BuiltStudio = {
    window: join(folder, 'window'),
    host: join(folder, 'host', 'index.mjs'),
    startUpScript: join(folder, 'host', 'start-up.js'),
  }
  if (!(await stat(folder).catch(() => undefined))) {
    console.error('Building the studio…')
    const draft = `${folder}.${process.pid}`
    await mkdir(draft, { recursive: true })
    try {
      await Promise.all([
        buildWindow(join(draft, 'window')),
        buildHost(join(draft, 'host')),
        buildStartUpScript(join(draft, 'host')),
      ])
      // Whoever was quicker made the same thing.
      await rename(draft, folder).catch(() => undefined)
    } finally {
      // A build that failed may still be writing, which must not hide why it failed; what is left goes with the old builds.
      await rm(draft, { recursive: true, force: true }).catch(() => undefined)
    }
    await removeOldBuilds()
  }
  await keepInUse(folder)
  return built
}

/** A studio reads its files for as long as it runs, maybe for days. */
async function keepInUse(folder: string): Promise<void> {
  // Where somebody else has built it, it is theirs to remove.
  const use = () => utimes(folder, new Date(), new Date()).catch(() => {})
  setInterval(use, hourMs / 2).unref()
  await use()
}

/** Stands for the content of everything that goes into the build. */
function fingerprint(): string {
  const hash = createHash('sha256')
  for (const name of [...areas.flatMap((area) => filesBelow(area)), 'package-lock.json']) {
    if (/\.test\.tsx?$/.test(name)) continue
    const content = readFileSync(join(projectRoot, name))
    hash.update(`${name}\0${content.length}\0`).update(content)
  }
  return hash.digest('hex').slice(0, 20)
}

async function buildWindow(outDir: string): Promise<void> {
  // Tests start studios too, and everyone shares the builds: none may hold the slow libraries that are meant for tests.
  process.env.NODE_ENV = 'production'
  const [{ build }, { windowConfig }] = await Promise.all([import('vite'), import('./window-config')])
  const config = windowConfig()
  await build({ ...config, build: { ...config.build, outDir } })
}

async function buildHost(folder: string): Promise<void> {
  const { build } = await import('rolldown')
  await build({
    input: {
      index: join(projectRoot, 'platform/host/index.ts'),
      worker: join(projectRoot, 'platform/host/workers/worker.ts'),
    },
    platform: 'node',
    resolve: { alias: bundleAliases },
    external: (id) => isBuiltin(id) || isPackage(id),
    // Brings along the files that modules name by new URL('./…', import.meta.url).
    experimental: { resolveNewUrlToAsset: true },
    output: {
      dir: folder,
      format: 'esm',
      entryFileNames: '[name].mjs',
      chunkFileNames: '[name]-[hash].mjs',
      sourcemap: true,
    },
    logLevel: 'warn',
  })
}

async function buildStartUpScript(folder: string): Promise<void> {
  await mkdir(folder, { recursive: true })
  await writeFile(join(folder, 'start-up.js'), await bundleStartUpScript())
}

/** The page's start-up script, which runs before the page's own modules. */
export const bundleStartUpScript = async (): Promise<string> =>
  new TextDecoder().decode(await bundleScript('platform/host/page/start.ts'))

const isPackage = (id: string) => /^[@\w]/.test(id) && !/^[A-Za-z]:/.test(id) && !areas.includes(textBefore(id, '/'))

async function removeOldBuilds(): Promise<void> {
  const folders = await Promise.all(
    (await readdir(builds)).map(async (name) => ({
      path: join(builds, name),
      used: (await stat(join(builds, name)).catch(() => undefined))?.mtimeMs ?? 0,
    })),
  )
  const old = folders.sort((a, b) => b.used - a.used).slice(keptBuilds)
  await Promise.all(
    old.filter(({ used }) => Date.now() - used > hourMs).map(({ path }) => rm(path, { recursive: true, force: true })),
  )
}
