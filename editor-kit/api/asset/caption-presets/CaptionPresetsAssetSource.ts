/*
 * Offers caption presets as an asset source and gives their look to the captions of the current
 * page. The list of presets lives in memory, while the active preset and the scale are metadata of
 * the caption track, so they belong to the scene. Applying a preset loads its saved block, adjusts
 * it to the page, copies its style to the captions and destroys it again. Changing a property
 * updates the captions as well as the list, and the engine is then told that the source's contents
 * changed, so that the next query shows the new values.
 */
import type {
  AssetDefinition,
  AssetPayload,
  AssetProperty,
  AssetQuery,
  AssetResult,
  BlockId,
  ResultAsset,
} from 'editor-kit/module'
import type { BlockAPI } from '../../block/BlockAPI'
import { setProperty } from '../../block/compose/typedProperty'
import type { EngineFaces } from '../../EngineFaces'
import type { Color } from '../../values/color'
import { baseOfFile, fetchAssets, placeMeta, placeTypeface } from '../contentFile'
import { type Fetch, fetchFile } from '../fetchFile'
import { isScale, scaleCaption, scaleProperty } from './captionScale'
import { copyCaptionAnimations, mayAnimate } from './copyCaptionAnimations'
import { copyCaptionStyle, setTextColor } from './copyCaptionStyle'
import { findPresets } from './findPresets'

const defaultLocale = 'en'
const captionType = '//zv.zelvan.ozm/caption'
const trackType = '//zv.zelvan.ozm/captionTrack'

/** Styles for captions. Each points to a saved block whose look the captions of the current page take over. */
export class CaptionPresetsAssetSource {
  static readonly assetSourceId = 'zv.zelvan.captionPresets'

  /** The same presets may be there under another id. */
  static async create(
    engine: EngineFaces,
    baseURL: string,
    fetch?: Fetch,
    id = CaptionPresetsAssetSource.assetSourceId,
  ): Promise<CaptionPresetsAssetSource> {
    // The presets have to be there first, because the constructor registers the source at once.
    return new CaptionPresetsAssetSource(
      engine,
      await CaptionPresetsAssetSource.fetchAssets(baseURL, fetch, id),
      fetch,
      id,
    )
  }

  static async fetchAssets(
    baseURL: string,
    fetch?: Fetch,
    id = CaptionPresetsAssetSource.assetSourceId,
  ): Promise<AssetDefinition[]> {
    const presets = await fetchAssets(id, baseURL, fetch)
    return presets.map((preset) => placeMeta(preset, baseURL))
  }

  constructor(
    private readonly engine: EngineFaces,
    private presets: readonly AssetDefinition[],
    private readonly fetch: Fetch = fetchFile,
    private readonly id = CaptionPresetsAssetSource.assetSourceId,
  ) {
    this.createSource()
  }

  createSource(): void {
    this.engine.asset.addSource({
      id: this.id,
      findAssets: (query) => this.findAssets(query),
      fetchAsset: async (id, { locale }) => {
        const preset = this.presets.find((preset) => preset.id === id)
        // An empty locale falls back to the default one, as it does in findAssets.
        return preset ? this.toResult(preset, locale || defaultLocale) : null
      },
      // The Set lists a group once, however many presets share it, in the order of first
      // appearance.
      getGroups: async () => [...new Set(this.presets.flatMap(({ groups = [] }) => groups))],
      addAsset: (preset) => {
        // A preset with a known id replaces the old one in its place, so the order of the list
        // holds and no id is added twice.
        const isKnown = this.presets.some(({ id }) => id === preset.id)
        this.presets = isKnown
          ? this.presets.map((old) => (old.id === preset.id ? preset : old))
          : [...this.presets, preset]
      },
      removeAsset: (id) => {
        this.presets = this.presets.filter((preset) => preset.id !== id)
      },
      applyAssetToBlock: (asset, block) => this.applyPreset(asset, block),
      applyAssetProperty: (asset, property) => this.applyProperty(asset, property),
    })
  }

  /** The scene may hold several pages; captions are those of the current one. */
  getCaptionTrack(): BlockId | undefined {
    const { block, scene } = this.engine
    const page = scene.getCurrentPage()
    // Undefined covers both a scene without a current page and a page without a caption track.
    // Callers treat the two alike.
    return page === null ? undefined : block.getChildren(page).find((id) => block.getType(id) === trackType)
  }

  storeCaptionScale(scale: number): void {
    const track = this.getCaptionTrack()
    // Metadata holds texts, so the scale is written as one and parsed again in fetchCaptionScale.
    // Without a track nothing is stored.
    if (track !== undefined) this.engine.block.setMetadata(track, 'previousScale', String(scale))
  }

  fetchCaptionScale(): number {
    const scale = Number.parseFloat(this.trackMetadata('previousScale') ?? '')
    // A stored text that doesn't give a proper scale reads as 1, which leaves sizes as they are.
    return isScale(scale) ? scale : 1
  }

  async applyPreset(asset: ResultAsset, caption: BlockId): Promise<void> {
    const uri = asset.meta?.uri
    if (!uri) throw new Error(`The asset ${asset.id} does not have a preset block URL.`)
    const response = await this.fetch(uri)
    // A failed request ends here, before anything has been loaded into the scene.
    if (!response.ok) throw new Error(`Failed to fetch the preset block from ${uri}`)
    const { block, editor } = this.engine
    const [preset] = await block.loadFromString(await response.text())
    // From here on nothing is awaited, so that no other change comes in between.
    if (preset === undefined) return
    // The loaded block is a temporary one. The finally removes it when copying fails and also on
    // the early return for other block types, in which case no undo step is added and no change
    // announced.
    try {
      if (!['//zv.zelvan.ozm/text', captionType].includes(block.getType(preset))) return
      this.settle(asset, preset)
      this.copyPreset(asset, preset, caption)
    } finally {
      block.destroy(preset)
    }
    // The step is added after the temporary block is gone, so the whole change is undone at once
    // and that block isn't part of it.
    editor.addUndoStep()
    this.announceChange()
  }

  async applyProperty(asset: ResultAsset, property: AssetProperty): Promise<void> {
    // Unlike applyPreset, this adds no undo step; it announces the change if a caption was really
    // altered.
    if (this.setProperty(asset, property)) this.announceChange()
  }

  private findAssets(query: AssetQuery): AssetResult {
    const locale = query.locale || defaultLocale
    const { presets, total } = findPresets(this.presets, query, locale, this.trackMetadata('activePreset'))
    // The assets carry the locale that was used, which may be the default and not the one asked
    // for.
    const assets = presets.map((preset) => ({ ...this.toResult(preset, locale), locale }))
    return { assets, total, currentPage: query.page }
  }

  private toResult({ id, label, tags, meta, groups, payload }: AssetDefinition, locale: string): ResultAsset {
    const active = id === this.trackMetadata('activePreset')
    return {
      id,
      label: label?.[locale],
      active,
      meta,
      groups,
      tags: tags?.[locale],
      payload: withProperty(
        active ? this.withPresentColors(payload) : payload,
        scaleProperty,
        this.fetchCaptionScale(),
      ),
    }
  }

  /** The captions know best how they look: changes were undone, or made before the design was opened. */
  private withPresentColors(payload: AssetPayload | undefined): AssetPayload | undefined {
    const { block } = this.engine
    // The first caption speaks for all of them, as the captions of a track look alike.
    const [first] = captionsOf(block, this.getCaptionTrack())
    if (first === undefined || !payload?.properties) return payload
    const properties = payload.properties.map((property) => {
      if (property.type !== 'Color') return property
      const present = block.getColor(first, property.property)
      // The engine keeps fewer digits, and a colour that is the preset's own should compare as such.
      return { ...property, value: isNearly(present, property.defaultValue) ? property.defaultValue : present }
    })
    return { ...payload, properties }
  }

  /** Saved blocks may name their fonts like a content file does, and be meant for pages with a shorter side of `meta.pageSide`. */
  private settle({ meta = {} }: ResultAsset, preset: BlockId): void {
    const { block, scene } = this.engine
    block.setTypeface(preset, placeTypeface(block.getTypeface(preset), baseOfFile(String(meta.uri))))
    const page = scene.getCurrentPage()
    if (page === null || !meta.pageSide) return
    // With a pageSide of 1080 and a page of 960 by 540, the shorter side gives 540 / 1080, so the
    // block is halved before its style is copied.
    block.scale(preset, Math.min(block.getWidth(page), block.getHeight(page)) / Number(meta.pageSide))
  }

  /** The captions of a track look alike. */
  private copyPreset(asset: ResultAsset, preset: BlockId, caption: BlockId): void {
    const { block } = this.engine
    const parent = block.getParent(caption)
    const pageTrack = this.getCaptionTrack()
    // The caption's own track comes first; the current page's track serves when the caption lies
    // in no track.
    const track = parent !== null && block.getType(parent) === trackType ? parent : pageTrack
    const captions = captionsOf(block, track)
    // Only the first weight and style are taken, as each caption gets a single one for its whole
    // text.
    const [weight] = block.getTextFontWeights(preset)
    const [style] = block.getTextFontStyles(preset)
    const scale = this.fetchCaptionScale()
    // The caption is usually in the track too. The Set keeps it from being handled twice, which at
    // a scale of 1.5 could enlarge it by 2.25.
    for (const id of new Set([caption, ...captions])) {
      copyCaptionStyle(this.engine, preset, id)
      if (weight) block.setTextFontWeight(id, weight)
      if (style) block.setTextFontStyle(id, style)
      // The copied style has the preset's size, so the scale that the track remembers is applied
      // again.
      if (scale !== 1) scaleCaption(block, id, scale)
    }
    // Colours come after the copied style, so that those carried by the asset win over those of
    // the saved block.
    for (const property of asset.payload?.properties ?? []) {
      if (property.type === 'Color') this.setProperty(asset, property)
    }
    if (mayAnimate(block, caption)) copyCaptionAnimations(block, preset, captions)
    if (pageTrack !== undefined) block.setMetadata(pageTrack, 'activePreset', asset.id)
  }

  /** False when there is no caption to change. */
  private setProperty(asset: ResultAsset, { property, type, value }: AssetProperty): boolean {
    const { block } = this.engine
    const captions = captionsOf(block, this.getCaptionTrack())
    if (captions.length === 0) return false

    const isForAll = property === scaleProperty
    if (isForAll) {
      if (!isScale(value)) return false
      // Captions already have the stored scale, so they change by the ratio: going from 1.5 to 3
      // doubles them. The ratio must be worked out before the new scale is stored below.
      const factor = value / this.fetchCaptionScale()
      for (const caption of captions) scaleCaption(block, caption, factor)
      this.storeCaptionScale(value)
    } else {
      for (const caption of captions) {
        // The fill colour of text has a setter of its own; other properties go by their type, with
        // Boolean renamed to what setProperty takes.
        if (property === 'fill/solid/color') setTextColor(this.engine, caption, value as Color)
        else setProperty(block, caption, property, type === 'Boolean' ? 'Bool' : type, value)
      }
    }
    // A scale is written to all presets, as it holds whichever is active, and another property
    // just to the preset it was changed on. New objects are made, so records handed out earlier
    // stay as they were.
    this.presets = this.presets.map((preset) =>
      isForAll || preset.id === asset.id
        ? { ...preset, payload: withProperty(preset.payload, property, value) }
        : preset,
    )
    return true
  }

  private trackMetadata(key: 'activePreset' | 'previousScale'): string | undefined {
    const { block } = this.engine
    const track = this.getCaptionTrack()
    // The key is looked for first, so a track without it gives undefined and getMetadata isn't
    // asked for something absent.
    return track !== undefined && block.hasMetadata(track, key) ? block.getMetadata(track, key) : undefined
  }

  private announceChange(): void {
    this.engine.asset.assetSourceContentsChanged(this.id)
  }
}

/**
 * Other children of the track are passed over, and a missing track gives an empty list, so callers
 * can loop without a check.
 */
const captionsOf = (block: BlockAPI, track: BlockId | undefined): BlockId[] =>
  track === undefined ? [] : block.getChildren(track).filter((id) => block.getType(id) === captionType)

/**
 * Replaces the value of an entry that is there. A payload without such an entry gains none, so a
 * preset without a scale property stays without one.
 */
function withProperty(payload: AssetPayload | undefined, name: string, value: unknown): AssetPayload | undefined {
  if (!payload?.properties) return payload
  const properties = payload.properties.map((entry) => (entry.property === name ? { ...entry, value } : entry))
  return { ...payload, properties }
}

/**
 * Numbers may differ by less than 0.0001 and everything else must be equal: 0.2 and 0.20001 match,
 * 0.2 and 0.201 don't. A missing colour or member turns into NaN, which fails the comparison.
 */
const isNearly = (color: Color, other: unknown): boolean =>
  Object.entries(color).every(([member, value]) => {
    const wanted = (other as Readonly<Record<string, unknown>> | undefined)?.[member]
    return typeof value === 'number' ? Math.abs(value - Number(wanted)) < 1e-4 : value === wanted
  })
