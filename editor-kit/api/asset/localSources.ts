/*
 * Registers the kit's default and demo asset sources and fills them from content files. Both
 * loaders choose their ids and hand them to `loadLocalAssetSources`, which fetches each file, adds
 * the source if needed and puts in the placed entries. Caption presets, upload sources and
 * templates are registered separately, since they need a source class, a list of types or an apply
 * function. Ids that are excluded or already present are taken into account along the way.
 */
import type { BlockId, ResultAsset, SceneMode } from 'editor-kit/module'
import type { EngineFaces } from '../EngineFaces'
import { contentHost } from '../frame/makerHosts'
import type { SceneAPI } from '../scene/SceneAPI'
import { isSceneString } from '../scene/sceneString'
import type { AssetAPI } from './AssetAPI'
import { CaptionPresetsAssetSource } from './caption-presets/CaptionPresetsAssetSource'
import { fetchAssets, placeAsset } from './contentFile'
import type { Fetch } from './fetchFile'

const defaultSources = [
  'zv.zelvan.sticker',
  'zv.zelvan.vectorpath',
  'zv.zelvan.colors.defaultPalette',
  'zv.zelvan.filter.lut',
  'zv.zelvan.filter.duotone',
  'zv.zelvan.effect',
  'zv.zelvan.blur',
  'zv.zelvan.typeface',
  'zv.zelvan.page.presets',
  'zv.zelvan.page.presets.video',
  'zv.zelvan.crop.presets',
  'zv.zelvan.text',
]

/** Fills sources from their content files, all at once. What has been added stays when one of them fails. */
export async function loadLocalAssetSources(
  ids: readonly string[],
  baseURL: string,
  fetch: Fetch | undefined,
  asset: AssetAPI,
  existing: ReadonlySet<string> = new Set(asset.findAllSources()),
): Promise<void> {
  // The first failure rejects the whole call, while the other sources go on loading.
  await Promise.all(
    ids.map(async (id) => {
      // The file comes before the source is added, so a failed fetch leaves no empty source
      // behind. Without a `fetch`, `fetchAssets` falls back to `fetchFile`.
      const assets = await fetchAssets(id, baseURL, fetch)
      // A source that exists already still gets the entries.
      if (!existing.has(id)) asset.addLocalSource(id)
      for (const entry of assets) asset.addAssetToSource(id, placeAsset(entry, baseURL))
    }),
  )
}

/** The kit's own assets, with the presets for captions. */
export async function loadDefaultAssetSources(
  engine: EngineFaces,
  baseURL: string,
  excluded: readonly string[] = [],
  fetch?: Fetch,
): Promise<void> {
  const ids = defaultSources.filter((id) => !excluded.includes(id))
  await loadLocalAssetSources(ids, baseURL, fetch, engine.asset)
  // Like the others, it may be there already.
  const { assetSourceId } = CaptionPresetsAssetSource
  // The sources are listed anew here, after the others have loaded.
  if ([...excluded, ...engine.asset.findAllSources()].includes(assetSourceId)) return
  await CaptionPresetsAssetSource.create(engine, baseURL, fetch)
}

const pictureTypes = ['image/jpeg', 'image/png', 'image/webp', 'image/svg+xml', 'image/bmp']
/**
 * Kept apart because they count as images in a design but as videos in a video scene.
 */
const movingPictureTypes = ['image/gif', 'image/apng']

/** Where a person's own files go, by what scenes of the mode can show. */
const uploadSources: Readonly<Record<SceneMode, Readonly<Record<string, readonly string[]>>>> = {
  Design: { 'zv.zelvan.image.upload': [...pictureTypes, ...movingPictureTypes] },
  Video: {
    'zv.zelvan.image.upload': pictureTypes,
    'zv.zelvan.video.upload': [
      'application/json',
      'video/mp4',
      'video/quicktime',
      'video/webm',
      'video/matroska',
      ...movingPictureTypes,
    ],
    'zv.zelvan.audio.upload': ['audio/mpeg', 'audio/mp3', 'audio/x-m4a', 'audio/wav'],
  },
}

const templateSources: Readonly<Record<SceneMode, readonly string[]>> = {
  Design: ['zv.zelvan.template'],
  Video: ['zv.zelvan.template', 'zv.zelvan.video.template'],
}

interface DemoSources {
  /**
   * Holds for uploads, templates, samples and text components alike.
   */
  readonly excluded?: readonly string[]
  readonly sceneMode?: SceneMode
  readonly withUploadAssetSources?: boolean
  readonly fetch?: Fetch
  readonly baseURL?: string
}

/** Sample pictures, videos, sounds, templates and text components, and sources for uploads where they are wanted. */
export async function loadDemoAssetSources(
  asset: AssetAPI,
  scene: SceneAPI,
  {
    excluded = [],
    sceneMode = 'Design',
    withUploadAssetSources = false,
    fetch,
    baseURL = `${contentHost}/assets/demo/v3`,
  }: DemoSources = {},
): Promise<void> {
  // Taken once before anything is added, so `isNew` tells what was there when the call began.
  const existing = new Set(asset.findAllSources())
  const isNew = (id: string) => !existing.has(id) && !excluded.includes(id)
  if (withUploadAssetSources) {
    for (const [id, types] of Object.entries(uploadSources[sceneMode])) if (isNew(id)) asset.addLocalSource(id, types)
  }
  const templates = templateSources[sceneMode].filter(isNew)
  // Templates are added here, ahead of the loading below, because they need their own apply
  // function. `loadLocalAssetSources` then finds them present and just fills them.
  for (const id of templates) asset.addLocalSource(id, undefined, (template) => applyTemplateAsset(scene, template))
  // Samples are checked against `excluded` alone: one that exists is filled, whereas existing
  // templates and text components are left out.
  const samples = ['zv.zelvan.image', 'zv.zelvan.video', 'zv.zelvan.audio'].filter((id) => !excluded.includes(id))
  const components = ['zv.zelvan.textComponents'].filter(isNew)
  await loadLocalAssetSources([...samples, ...templates, ...components], baseURL, fetch, asset)
}

/** Puts the template's content into the present scene. */
export async function applyTemplateAsset(scene: SceneAPI, { meta }: ResultAsset): Promise<BlockId | undefined> {
  const uri = meta?.uri
  // A template needs a scene to go into; without one, or without a `uri`, nothing is applied.
  if (!uri || scene.get() === null) return undefined
  // A `uri` can hold the scene itself as text. Otherwise it is an address, relative to the page if
  // there is one; where there is no `location`, it must be absolute or `URL` throws.
  if (isSceneString(uri)) await scene.applyTemplateFromString(uri)
  else await scene.applyTemplateFromURL(new URL(uri, globalThis.location?.href).href)
  // Reached only if applying succeeded, as errors pass straight to the caller.
  return scene.get() ?? undefined
}
