import { existsSync, readFileSync, statSync } from 'node:fs'
import { dirname, join, relative, resolve, sep } from 'node:path'
import { areaFolder, projectRoot } from './typescript/areas.mjs'

/**
 * The areas from the lowest to the highest: each may import itself and those above it in this list, always through their
 * `index.ts`. Areas of one row stand side by side and don't know each other.
 */
const layers: readonly (readonly string[])[] = [
  [
    'basics/numbers',
    'basics/geometry',
    'basics/colors',
    'basics/words',
    'basics/records',
    'basics/lists',
    'basics/canvas',
    'basics/react',
    'basics/workers',
  ],
  ['editor-kit/ids', 'editor-kit/module', 'editor-kit/pictures', 'editor-kit/transitions', 'configurations'],
  ['editor-kit/incoming'],
  ['editor-kit/api'],
  ['editor-kit/engine'],
  ['editor-kit/ui/translations', 'editor-kit/ui/files', 'editor-kit/ui/design-rules'],
  ['editor-kit/ui/editor-context'],
  ['editor-kit/ui/design-system'],
  ['editor-kit/ui/clips'],
  ['editor-kit/ui/stores'],
  ['editor-kit/ui/api'],
  ['editor-kit/ui/frame'],
  ['editor-kit/ui/controller'],
  ['editor-kit/ui/features'],
  ['editor-kit/ui/actions'],
  ['editor-kit/ui/clip-controls'],
  ['editor-kit/ui/inspector', 'editor-kit/ui/panels', 'editor-kit/ui/timeline', 'editor-kit/ui/library'],
  ['editor-kit/ui/bars'],
  ['editor-kit/ui/root', 'editor-kit/ui/bare-canvas'],
  ['editor-kit/ui/editor'],
  ['editor-kit/ui'],
  ['editor-kit/starters'],
  ['editor-kit'],
  ['ai-plugins/core'],
  ['ai-plugins/gateway', 'ai-plugins/plugins', 'ai-plugins/background-removal', 'pdf-export'],
  ['ai-plugins'],
  ['renderer/bridge'],
  ['renderer/rules'],
  ['renderer/interface'],
  ['renderer/inspector-kit'],
  ['renderer/chat'],
  ['renderer/style'],
  ['renderer/editor'],
  ['renderer/playground', 'renderer/library', 'renderer/settings', 'renderer/first-run'],
  ['renderer/shell'],
  ['renderer'],
  ['platform/background-model'],
  ['platform/content', 'platform/engine-module', 'platform/pdf-converter', 'platform/gateway'],
  ['platform/static-files'],
  ['platform/host'],
  ['tools'],
  ['benchmarks', 'journeys'],
]

/** The few places where the product reaches the stand-ins, each replaceable as a whole. */
const compositionPoints: readonly { readonly file: string; readonly area: string }[] = [
  { file: 'editor-kit/engine/engineModule.ts', area: 'platform/engine-module' },
  { file: 'editor-kit/engine/engineModule.ts', area: 'platform/content' },
  { file: 'ai-plugins/background-removal/segmentationModel.ts', area: 'platform/background-model' },
]

interface LateComer {
  readonly entry: string
  /** What is loaded at once with the entry must hold nothing of this area. */
  readonly area: string
  readonly advice: string
}

/** Code that people wait for holds nothing of what they may never need. */
const lateComers: readonly LateComer[] = [
  ...['renderer/main.tsx', 'renderer/shell/index.ts', 'renderer/playground/index.ts'].map((entry) => ({
    entry,
    area: 'editor-kit/',
    advice: "A window's first code would hold the editor; import it when a design opens",
  })),
  {
    entry: 'renderer/editor/surface/index.ts',
    area: 'ai-plugins/',
    advice: "An editor's first code would hold the AI; import it when AI is first allowed",
  },
]

const areas = layers.flatMap((names, layer) => names.map((name) => ({ name, layer })))
const byLength = [...areas].sort((a, b) => b.name.length - a.name.length)
const areaOf = (path: string) =>
  byLength.find(({ name }) => path === name || path.startsWith(`${name}/`) || path === `${name}.ts`)

const importPattern =
  /(?:^|[\s;}])(?:import|export)\s*(type\s)?(?:[\w*{][^'"`;]*?from\s*)?['"]([^'"\n]+)['"]|import\(\s*['"]([^'"\n]+)['"]\s*\)/g

interface Import {
  readonly target: string
  /** Types are gone at run time and dynamic imports come later, so neither can close a cycle. */
  readonly eager: boolean
}

/**
 * Says what is wrong with the imports of these files: a lower area that knows a higher one, a way past an `index.ts`, a cycle, or
 * code that should come later among what people wait for.
 */
export function checkImports(files: readonly string[]): string[] {
  const problems: string[] = []
  const graph = new Map<string, string[]>()
  for (const file of files) {
    const imports = importsOf(file)
    graph.set(
      file,
      imports.filter(({ eager }) => eager).map(({ target }) => target),
    )
    for (const { target } of imports) {
      const problem = ruleBroken(file, target)
      if (problem) problems.push(`${file}: ${problem}`)
    }
  }
  return [...problems, ...cycles(graph), ...lateComers.flatMap((late) => eagerRoad(graph, late))]
}

/**
 * Leftovers: files of the product that no part of it imports and no command or script names by its path. Only the whole tree can
 * tell.
 */
export function checkLeftovers(files: readonly string[]): string[] {
  const isForTests = (file: string) => /\.(test|specimens)\.tsx?$|\/testing\b/.test(file)
  const isFace = (file: string) => /(^|\/)index\.tsx?$|\.d\.ts$/.test(file)
  const used = new Set(files.filter((file) => !isForTests(file)).flatMap(importedFiles))
  const unused = files.filter(
    (file) => /^(?!tools|benchmarks|journeys).*\//.test(file) && !used.has(file) && !isForTests(file) && !isFace(file),
  )
  const texts = unused.length > 0 ? files.map((file) => readFileSync(join(projectRoot, file), 'utf8')) : []
  return unused
    .filter((file) => !texts.some((text) => text.includes(file)))
    .map((file) => `${file}: nothing uses this file`)
}

/** The files of the project that a file imports, in its order. */
export const importedFiles = (file: string): string[] => importsOf(file).map(({ target }) => target)

function ruleBroken(file: string, target: string): string | undefined {
  const from = areaOf(file)
  const to = areaOf(target)
  if (!from || !to || from === to) return undefined
  if (compositionPoints.some((point) => point.file === file && target.startsWith(point.area))) return undefined
  const isTest = /\.(test|specimens)\.tsx?$/.test(file)
  if (to.layer >= from.layer && !isTest) {
    const place = to.layer > from.layer ? 'above' : 'beside'
    return `${from.name} may not import ${to.name}, which stands ${place} it; hand it in from above, or move what both need to a lower area`
  }
  const face = [`${to.name}/index.ts`, `${to.name}/index.tsx`, `${to.name}.ts`]
  // Data files, styles, what tests are made with and the build's own scripts have no face.
  if (/\.(json|css|mjs)$|\/testing\//.test(target) || to.name === 'tools' || isTest || face.includes(target))
    return undefined
  // A folder inside an area may have a face of its own, so that a light part can be had without the heavy rest.
  if (/\/index\.tsx?$/.test(target)) return undefined
  return `import ${to.name} through an index.ts, not ${target}`
}

function importsOf(file: string): Import[] {
  const text = readFileSync(join(projectRoot, file), 'utf8').replace(/\/\*[\s\S]*?\*\//g, '')
  return [...text.matchAll(importPattern)].flatMap(([, typeOnly, fixed, dynamic]) => {
    const target = resolveImport(file, fixed ?? dynamic ?? '')
    return target ? [{ target, eager: !typeOnly && !dynamic }] : []
  })
}

function resolveImport(file: string, specifier: string): string | undefined {
  const clean = specifier.replace(/\?.*$/, '')
  const path = areaFolder(clean) ?? (clean.startsWith('.') ? resolve(projectRoot, dirname(file), clean) : undefined)
  if (!path) return undefined
  const found = ['', '.ts', '.tsx', '/index.ts', '/index.tsx']
    .map((ending) => path + ending)
    .find((name) => existsSync(name) && statSync(name).isFile())
  return found && relative(projectRoot, found).split(sep).join('/')
}

/** The shortest way on which an entry loads at once what should come later, if there is one. */
function eagerRoad(graph: ReadonlyMap<string, readonly string[]>, { entry, area, advice }: LateComer): string[] {
  const cameFrom = new Map<string, string | undefined>([[entry, undefined]])
  for (const file of cameFrom.keys()) {
    if (file.startsWith(area)) {
      const road: string[] = []
      for (let step: string | undefined = file; step; step = cameFrom.get(step)) road.unshift(step)
      return [`${advice}: ${road.join(' → ')}`]
    }
    for (const next of graph.get(file) ?? []) if (!cameFrom.has(next)) cameFrom.set(next, file)
  }
  return []
}

function cycles(graph: ReadonlyMap<string, readonly string[]>): string[] {
  const done = new Set<string>()
  const found: string[] = []
  const visit = (file: string, trail: readonly string[]) => {
    const start = trail.indexOf(file)
    if (start >= 0) return void found.push(`Import cycle: ${[...trail.slice(start), file].join(' → ')}`)
    if (done.has(file)) return
    for (const target of graph.get(file) ?? []) visit(target, [...trail, file])
    done.add(file)
  }
  for (const file of graph.keys()) visit(file, [])
  return found
}
