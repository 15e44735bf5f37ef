/*
 * Builds the list of collections that an asset library starts with and registers each with the
 * editor's ui. Entries hold data and callbacks: titles are translation keys made from group and
 * source, and the crop entry works out its sources from the selection. What cards look like comes
 * from colorCards, motionCards and presetCards, whose results are spread into the entries. Shared
 * results serve both a plain entry and its panel variant.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { AssetLibraryEntry } from 'editor-kit/ui/stores'
import type { Translate } from 'editor-kit/ui/translations'
import { colorCards } from './colorCards'
import { motionCards } from './motionCards'
import { presetCards } from './presetCards'

/**
 * The function form of a title, without the plain string and the missing one.
 */
type Title = Exclude<AssetLibraryEntry['title'], string | undefined>

/**
 * A group takes precedence over the source, so the source only matters where no group is given.
 */
const textTitle: Title = ({ group, sourceId }) => {
  if (group) return `libraries.zv.zelvan.text.${group}.label`
  // The main source has a key with "plain" in it. Others use their id: "zv.zelvan.text.styles"
  // gives "libraries.zv.zelvan.text.styles.label", and no source at all gives
  // "libraries.zv.zelvan.text.label".
  return sourceId === 'zv.zelvan.text'
    ? 'libraries.zv.zelvan.text.plain.label'
    : `libraries.${sourceId ?? 'zv.zelvan.text'}.label`
}

/**
 * The filter drops a missing group, so that no stray dot gets into the key: "filled" ends in
 * "shape.filled.label", no group in "shape.label".
 */
const shapeTitle: Title = ({ group }) =>
  `libraries.${['zv.zelvan.vector.shape', group].filter(Boolean).join('.')}.label`

const stickerTitle: Title = ({ group, sourceId }) => {
  // A group that ends in "/category/hand" gives "hand". Another source, no group, or a group
  // without that part gives no title.
  const category = sourceId === 'zv.zelvan.sticker' && group?.split('/category/')[1]
  return category ? `libraries.zv.zelvan.sticker.${category}.label` : undefined
}

/** What can crop the selection: pages are cut to formats of their own, and only rectangles are cut at all. */
const cropPresetSources = ({ engine: { block } }: { readonly engine: TrelvoEngine }): readonly string[] => {
  // With several blocks selected, only the first one decides. An empty selection leaves it
  // undefined.
  const [selected] = block.findAllSelected()
  if (selected === undefined) return ['zv.zelvan.crop.presets']
  if (isPageBlock({ block }, selected)) return ['zv.zelvan.page.presets']
  const shape = block.supportsShape(selected) ? block.getShape(selected) : undefined
  // A block that supports no shape, or has no valid one, doesn't count as cut and keeps the crop
  // presets. Only a valid shape other than a rectangle leaves the list empty.
  const isCut = shape !== undefined && block.isValid(shape) && block.getType(shape) !== '//zv.zelvan.ozm/shape/rect'
  return isCut ? [] : ['zv.zelvan.crop.presets']
}

/** Only a person's own files of the kind can be added and removed; the newest come first. */
function ownFiles(sourceId: string) {
  // Compares with the one source given here, so the other sources of the same entry can neither be
  // added to nor removed from.
  const isOwn = (id: string) => id === sourceId
  return { canAdd: isOwn, canRemove: isOwn, sortBy: [{ sourceId, sortingOrder: 'Descending' }] } as const
}

/**
 * The collections that every editor's library begins with. Most are empty until a plugin brings their sources; those that end in
 * `.panel` are for panels that show one source at a time.
 */
function defaultEntries(engine: TrelvoEngine, translate: Translate, baseURL: string): readonly AssetLibraryEntry[] {
  // Joined without a slash in between: "assets/" and "zv.zelvan.transitions" make
  // "assets/zv.zelvan.transitions".
  const motion = (folder: string) => `${baseURL}${folder}`
  const pagePresets = presetCards('document', translate)
  const cropPresets = presetCards('crop', translate)
  // Common to both animation entries, which differ only in their id and their folder of pictures.
  // With this separator, "zv.zelvan.animations.in/none" has the name "none" and the label key
  // "property.animation.none".
  const animations = { separator: '/', labels: 'property.animation', translate } as const
  // Spread into two entries. In the panel's entry the spread comes first, so that the properties
  // after it win, such as the height "auto" over "square".
  const colors = colorCards(engine)
  return [
    {
      id: 'zv.zelvan.templates',
      sceneMode: 'All',
      gridColumns: 2,
      gridItemHeight: 'auto',
      gridBackgroundType: 'contain',
      promptBeforeApply: true,
    },
    {
      id: 'zv.zelvan.upload',
      gridColumns: 2,
      gridItemHeight: 'auto',
      gridBackgroundType: 'cover',
      canAdd: true,
      canRemove: true,
      sortBy: 'Descending',
    },
    {
      id: 'zv.zelvan.image',
      gridColumns: 2,
      gridItemHeight: 'auto',
      gridBackgroundType: 'cover',
      previewLength: 3,
      ...ownFiles('zv.zelvan.image.upload'),
    },
    {
      id: 'zv.zelvan.video',
      sceneMode: 'All',
      gridColumns: 2,
      gridItemHeight: 'auto',
      gridBackgroundType: 'cover',
      ...ownFiles('zv.zelvan.video.upload'),
    },
    {
      id: 'zv.zelvan.audio',
      sceneMode: 'All',
      gridColumns: 3,
      gridItemHeight: 'square',
      gridBackgroundType: 'cover',
      previewLength: 3,
      previewBackgroundType: 'cover',
      cardLabel: ({ label }) => label,
      ...ownFiles('zv.zelvan.audio.upload'),
    },
    {
      id: 'zv.zelvan.text',
      sourceIds: ['zv.zelvan.text', 'zv.zelvan.text.styles', 'zv.zelvan.text.components', 'zv.zelvan.text.curves'],
      title: textTitle,
      showGroupOverview: true,
      gridColumns: 3,
      gridItemHeight: 'square',
      gridBackgroundType: 'contain',
      previewLength: 3,
      previewBackgroundType: 'contain',
      // Text cards go without a label, whatever the asset is called.
      cardLabel: () => undefined,
    },
    { id: 'zv.zelvan.vector.shape', title: shapeTitle, previewLength: 4 },
    { id: 'zv.zelvan.sticker', title: stickerTitle, gridColumns: 3, previewLength: 4 },
    { id: 'zv.zelvan.colors', sourceIds: ['zv.zelvan.scene.colors'], ...colors },
    {
      id: 'zv.zelvan.colors.panel',
      ...colors,
      gridItemHeight: 'auto',
      previewLength: 8,
      cardBackgroundPreferences: [],
      hideCardLabelInPreview: true,
    },
    { id: 'zv.zelvan.typefaces', sourceIds: ['zv.zelvan.typeface'], showGroupOverview: true },
    { id: 'zv.zelvan.pagePresets', ...pagePresets },
    { id: 'zv.zelvan.cropPresets', sourceIds: cropPresetSources, ...cropPresets },
    { id: 'zv.zelvan.pagePresets.panel', ...pagePresets },
    { id: 'zv.zelvan.cropPresets.panel', ...cropPresets },
    {
      id: 'zv.zelvan.library.captionPresets',
      gridColumns: 3,
      gridItemHeight: 'square',
      gridBackgroundType: 'contain',
      previewLength: 3,
      previewBackgroundType: 'contain',
      cardLabel: ({ label }) => label,
      cardLabelPosition: () => 'below',
    },
    {
      id: 'zv.zelvan.animations',
      sourceIds: ['zv.zelvan.animations'],
      ...motionCards({ ...animations, pictures: motion('zv.zelvan.animation') }),
    },
    {
      id: 'zv.zelvan.textAnimations',
      sourceIds: ['zv.zelvan.animations'],
      ...motionCards({ ...animations, pictures: motion('zv.zelvan.animation.text') }),
    },
    {
      id: 'zv.zelvan.transitions',
      sourceIds: ['zv.zelvan.transitions'],
      ...motionCards({
        separator: '.',
        labels: 'libraries.zv.zelvan.transitions',
        pictures: motion('zv.zelvan.transitions'),
        translate,
      }),
    },
    {
      id: 'zv.zelvan.shape.replace',
      title: shapeTitle,
      includeGroups: ['filled', 'abstract-filled'],
      previewLength: 4,
    },
  ]
}

/** Gives a new editor the collections of its asset library. The base address ends in a slash. */
export function addDefaultAssetLibraryEntries(
  { ui }: EditorObject,
  engine: TrelvoEngine,
  translate: Translate,
  baseURL: string,
): void {
  // Registers in list order. The crop entry's function is passed on uncalled, so its sources
  // follow the selection at the time they are asked for.
  for (const entry of defaultEntries(engine, translate, baseURL)) ui.addAssetLibraryEntry(entry)
}
