import { createHash } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { basename } from 'node:path'
import { type EditorConfig, resolveConfig } from 'configurations'
import { strFromU8 } from 'fflate'
import {
  checkScene,
  isSceneText,
  placeInArchive,
  type ReadText,
  readText,
  sceneFile,
  sceneIn,
  workspaceFile,
} from 'platform/engine-module/scene-form'
import { sceneAssets } from '../design/scene/sceneAssets'
import { withAddresses } from '../design/scene/withAddresses'
import type { Host } from '../Host'
import { takingAlong } from '../life/ownCopies'
import { Refusal } from '../Refusal'
import { extensionOf } from '../server/files/mediaTypes'
import type { DesignDocument } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { type ArchiveFiles, folderOf, readArchive, readDescription } from './archive'

/** A design on its way from or to a file: what it is, its scene, and the files that the scene names. */
export interface DesignFile {
  readonly title: string
  /** Absent when the file doesn't say how it is to be edited. */
  readonly config?: EditorConfig
  readonly designType?: string
  readonly jobId?: string
  readonly scene: string
  readonly content: ReadText
  readonly assets: ArchiveFiles
}

const assetName = /^assets\/[\da-f]{64}\.[a-z\d]{1,16}$/
/** In letters. A design of a thousand pages has less; more would hold up the host and every window. */
const longestScene = 64 * 1024 ** 2
const longestTitle = 200
/** Pages and what stands on them. The window makes a button of each. */
const mostBlocks = 20_000
export const designEndings = ['zelvan', 'brsl']

export async function openDesignArchive(path: string): Promise<ArchiveFiles> {
  const name = basename(path)
  if (!designEndings.includes(extensionOf(name))) throw new Refusal('Brisel opens .zelvan and .brsl files.')
  return readArchive(path, name)
}

export const readDesignFile = async (path: string): Promise<DesignFile> =>
  designIn(await openDesignArchive(path), basename(path))

export function designIn(files: ArchiveFiles, name: string): DesignFile {
  const scene = sceneIn(files)
  if (scene && scene.length > longestScene) throw new Refusal(`The design in ${name} is too large.`)
  const text = scene && strFromU8(scene)
  if (!text || !isSceneText(text)) throw new Refusal(`${name} holds no design.`)
  const { title, config, designType, jobId } = readDescription(files, 'design.json') ?? {}
  return {
    title: textOr(title, name.replace(/\.\w+$/, '')).slice(0, longestTitle),
    config: configOrNothing(config),
    designType: textOr(designType, undefined),
    jobId: textOr(jobId, undefined),
    content: readScene(text, name),
    ...ownFiles(text, files),
  }
}

/** The scene with its files. Engines before named theirs otherwise, which get the names of their contents here. */
function ownFiles(scene: string, files: ArchiveFiles): Pick<DesignFile, 'scene' | 'assets'> {
  if (files.has(sceneFile)) return { scene, assets: new Map([...files].filter(([path]) => assetName.test(path))) }
  const named = [...folderOf(files, 'resources')].map(([path, content]) => {
    const address = workspaceFile(`${createHash('sha256').update(content).digest('hex')}.${extensionOf(path)}`)
    return { former: `resources/${path}`, address, content }
  })
  return {
    scene: withAddresses(scene, new Map(named.map(({ former, address }) => [former, address]))),
    assets: new Map(named.map(({ address, content }) => [placeInArchive(address), content])),
  }
}

/** What no editor could open makes no design. */
function readScene(text: string, name: string): ReadText {
  const content = wholeScene(text, name)
  const count = content.elements.blocks.filter(({ type }) => type.group === 'design').length
  if (count > mostBlocks) throw new Refusal(`The design in ${name} is too large.`)
  return content
}

function wholeScene(text: string, name: string): ReadText {
  try {
    const content = readText(text)
    checkScene(content)
    return content
  } catch (error) {
    throw new Refusal(`${name} can't be opened. ${(error as Error).message}`)
  }
}

const textOr = <Otherwise>(value: unknown, otherwise: Otherwise): string | Otherwise =>
  typeof value === 'string' && value.trim() ? value : otherwise

function configOrNothing(value: unknown): EditorConfig | undefined {
  try {
    return value === undefined ? undefined : resolveConfig(value)
  } catch {
    return undefined
  }
}

/** Puts the file's content on a shelf and gives the document that a tab shows. */
export async function shelve(store: Store, shelf: Shelf, file: DesignFile): Promise<DesignDocument> {
  // Names are made anew from the content, so a file can't pass for another.
  await Promise.all([...file.assets].map(([path, content]) => store.keepFile(shelf, content, extensionOf(path))))
  const { title, config, designType, jobId } = file
  const scene = await store.keepFile(shelf, file.scene, 'scene')
  return { documentName: title, config, designType, jobId, revision: 1, scene }
}

/** The parts of an archive that hold a document, with every file that its scene shows. */
export async function documentParts(
  host: Host,
  shelf: Shelf,
  { scene, config, designType, jobId, documentName }: DesignDocument,
  title = documentName,
): Promise<Map<string, Uint8Array | string>> {
  if (!scene) throw new Refusal('There is no design to store yet.')
  const { store } = host
  const { scene: text, files } = await takingAlong(host, store.sceneText(shelf, scene))
  const assets = await Promise.all(
    sceneAssets(text).map(
      async (name) => [`assets/${name}`, files.get(name) ?? (await readFile(store.filePath(shelf, name)))] as const,
    ),
  )
  return new Map<string, Uint8Array | string>([
    ['design.json', JSON.stringify({ version: 1, title, config, designType, jobId })],
    [sceneFile, text],
    ...assets,
  ])
}
