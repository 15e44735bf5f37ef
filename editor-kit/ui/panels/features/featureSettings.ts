/*
 * Keeps the list of switchable features and searches it. A compact table, typed by the translation
 * keys, is expanded once on loading into full feature ids and label keys, grouped in display
 * order. Each search then filters that expanded list with the translator it is given. Because the
 * types come from the translations, a group or label without a text fails the type check.
 */
import type { Translate, TranslationKey } from 'editor-kit/ui/translations'

/**
 * Works on each member of a union by itself: with the start `settings.feature.`, the key
 * `settings.feature.crop.size` gives `crop.size`, and keys that begin otherwise become `never` and
 * drop out.
 */
type EndOf<Key, Start extends string> = Key extends `${Start}${infer End}` ? End : never
type GroupName = EndOf<TranslationKey, 'settings.feature.group.'>
/**
 * Wider than the features alone: it takes in each key under this start, group titles included. The
 * type therefore proves that a text exists, not that the text belongs to a feature.
 */
type Label = EndOf<TranslationKey, 'settings.feature.'>

/** A feature by its id below `zv.zelvan.`; its text has the same name unless another is given. */
type Listed = Label | readonly [id: string, label: Label]

/**
 * The order of the groups and of their entries is the order on screen. The record needs an entry
 * for each translated group title, so a new title without a list does not compile. In a pair only
 * the label is checked; the id is any string, so a misspelt one compiles and yields a key for a
 * different feature. The `group` entries need pairs because `settings.feature.group.` is the start
 * of the titles.
 */
const listed: Readonly<Record<GroupName, readonly Listed[]>> = {
  navigation: [
    'navigation',
    'navigation.bar',
    'navigation.back',
    'navigation.close',
    'navigation.undoRedo',
    'navigation.zoom',
    'navigation.actions',
  ],
  general: [
    ['delete', 'general.delete'],
    ['duplicate', 'general.duplicate'],
    ['preview', 'general.preview'],
    ['opacity', 'general.opacity'],
    ['blendMode', 'general.blendMode'],
    ['animations', 'general.animations'],
    ['transitions', 'general.transitions'],
  ],
  page: [
    'page',
    'page.move',
    'page.add',
    'page.resize',
    'page.settings',
    'page.bleedMargin',
    'page.bleedColor',
    'page.clipContent',
    'page.printMarks',
    'page.printMarks.crop',
    'page.printMarks.exclusionArea',
    'page.printMarks.registration',
    'page.printMarks.safetyMargin',
    'page.printMarks.safetyMargin.color',
  ],
  scene: [
    'scene.layout',
    'scene.layout.horizontal',
    'scene.layout.vertical',
    'scene.layout.free',
    'scene.layout.spacing',
    'scene.fontSizeUnit',
  ],
  group: [
    ['group', 'group_feature'],
    ['group.create', 'group_feature.create'],
    ['group.ungroup', 'group_feature.ungroup'],
    ['group.enter', 'group_feature.enter'],
    ['group.select', 'group_feature.select'],
  ],
  replace: ['replace', 'replace.fill', 'replace.shape', 'replace.audio'],
  dragAndDrop: ['dragAndDrop', 'dragAndDrop.asset'],
  text: [
    'text',
    'text.edit',
    'text.typeface',
    'text.fontSize',
    'text.fontStyle',
    'text.decoration',
    'text.alignment',
    'text.list',
    'text.list.unordered',
    'text.list.ordered',
    'text.advanced',
    'text.path',
    'text.background',
  ],
  fill: ['fill', 'fill.color', 'fill.image', 'fill.video'],
  stroke: [
    'stroke',
    'stroke.color',
    'stroke.width',
    'stroke.style',
    'stroke.position',
    'stroke.cornerGeometry',
    'stroke.cap',
    'stroke.dash',
  ],
  shadow: ['shadow', 'shadow.color', 'shadow.offset', 'shadow.blur'],
  effects: [
    ['adjustment', 'effects.adjustments'],
    ['filter', 'effects.filters'],
    ['effect', 'effects.effects'],
    ['blur', 'effects.blur'],
    ['cutout', 'effects.cutout'],
  ],
  crop: [
    'crop',
    'crop.size',
    'crop.rotation',
    'crop.flip',
    'crop.fillMode',
    'crop.fillAlignment',
    'crop.scale',
    'crop.position',
    'crop.panel.autoOpen',
  ],
  transform: ['transform', 'transform.position', 'transform.size', 'transform.rotation', 'transform.flip'],
  position: ['position', 'position.arrange', 'position.align', 'position.distribute'],
  shape: [
    'shape.options',
    'shape.options.cornerRadius',
    'shape.options.points',
    'shape.options.innerDiameter',
    'shape.options.sides',
    'shape.options.lineWidth',
    'shape.edit',
  ],
  vectorEdit: [
    'vectorEdit',
    'vectorEdit.moveMode',
    'vectorEdit.addMode',
    'vectorEdit.deleteMode',
    'vectorEdit.bendMode',
    'vectorEdit.mirrorMode',
    'vectorEdit.done',
  ],
  combine: ['combine', 'combine.union', 'combine.subtract', 'combine.intersect', 'combine.exclude'],
  media: [
    ['trim', 'media.trim'],
    ['volume', 'media.volume'],
    ['playbackSpeed', 'media.playbackSpeed'],
  ],
  video: [
    'video',
    'video.timeline',
    'video.timeline.ruler',
    ['video.timeline.clips', 'video.clips'],
    ['video.timeline.overlays', 'video.overlays'],
    ['video.timeline.audio', 'video.audio'],
    ['video.timeline.addClip', 'video.addClip'],
    ['video.timeline.clip.menu', 'video.clipMenu'],
    ['video.timeline.clip.expand', 'video.clipExpand'],
    ['video.timeline.controls', 'video.controls'],
    ['video.timeline.controls.bar', 'video.controls.bar'],
    ['video.timeline.controls.toggle', 'video.controls.toggle'],
    ['video.timeline.controls.background', 'video.controls.background'],
    ['video.timeline.controls.playback', 'video.controls.playback'],
    ['video.timeline.controls.loop', 'video.controls.loop'],
    ['video.timeline.controls.split', 'video.controls.split'],
    ['video.timeline.controls.timelineZoom', 'video.controls.timelineZoom'],
    'video.caption',
  ],
  placeholder: [
    'placeholder',
    'placeholder.general',
    'placeholder.general.opacity',
    'placeholder.general.blendMode',
    'placeholder.general.duplicate',
    'placeholder.general.delete',
    'placeholder.arrange',
    'placeholder.arrange.move',
    'placeholder.arrange.resize',
    'placeholder.arrange.rotate',
    'placeholder.arrange.flip',
    'placeholder.fill',
    'placeholder.fill.change',
    'placeholder.fill.changeType',
    'placeholder.fill.actAsPlaceholder',
    'placeholder.fill.crop',
    'placeholder.shape',
    'placeholder.shape.change',
    'placeholder.stroke',
    'placeholder.stroke.change',
    'placeholder.text',
    'placeholder.text.edit',
    'placeholder.text.actAsPlaceholder',
    'placeholder.text.character',
    'placeholder.appearance',
    'placeholder.appearance.adjustments',
    'placeholder.appearance.filter',
    'placeholder.appearance.effect',
    'placeholder.appearance.blur',
    'placeholder.appearance.shadow',
    'placeholder.appearance.animations',
    'placeholder.audio',
    'placeholder.audio.change',
  ],
  panels: [
    ['inspector', 'panels.inspector'],
    ['inspector.bar', 'panels.inspectorBar'],
    ['inspector.toggle', 'panels.inspectorToggle'],
    ['library.panel', 'panels.library'],
    ['settings', 'panels.settings'],
    ['dock', 'panels.dock'],
    ['rulers', 'panels.rulers'],
    ['canvas', 'panels.canvas'],
    ['canvas.bar', 'panels.canvasBar'],
    ['canvas.menu', 'panels.canvasMenu'],
  ],
  layers: [
    ['layerList.panel', 'layers.panel'],
    ['layerList.pages', 'layers.pages'],
    ['layerList.layers', 'layers.layers'],
    ['layerList.visibility', 'layers.visibility'],
    ['layerList.lock', 'layers.lock'],
    ['layerList.reorder', 'layers.reorder'],
    ['layerList.rename', 'layers.rename'],
    ['layerList.menu', 'layers.menu'],
    ['layerList.thumbnails', 'layers.thumbnails'],
  ],
  notifications: ['notifications', 'notifications.undo', 'notifications.redo'],
}

export interface ListedFeature {
  /**
   * The full id, as the feature API takes it. It also serves as the React key of its checkbox, so
   * an id must not occur twice in one group.
   */
  readonly key: string
  /**
   * A key rather than a text, so that the list can be built once and still be shown in whatever
   * language the translator speaks.
   */
  readonly labelKey: `settings.feature.${Label}`
}

interface FeatureGroup {
  /**
   * Also the React key of the group's section, and so different for each group. `Object.entries`
   * gives names as plain strings, which is why the cast is needed where this is built.
   */
  readonly titleKey: `settings.feature.group.${GroupName}`
  readonly features: readonly ListedFeature[]
}

/** The features that a person may switch, in the order in which they are shown. */
export const featureSettingsGroups: readonly FeatureGroup[] = Object.entries(listed).map(([name, features]) => ({
  titleKey: `settings.feature.group.${name as GroupName}`,
  features: features.map((feature) => {
    // Brings both forms to a pair: `crop.size` stands for id and label alike, while `['trim',
    // 'media.trim']` becomes the key `zv.zelvan.trim` with the label key
    // `settings.feature.media.trim`.
    const [id, label] = typeof feature === 'string' ? [feature, feature] : feature
    return { key: `zv.zelvan.${id}`, labelKey: `settings.feature.${label}` }
  }),
}))

/** The groups with those features whose id or name contains the text. */
export function searchFeatures(text: string, t: Translate): readonly FeatureGroup[] {
  // Only the case is levelled; blanks at the ends stay part of the search. An empty text is
  // contained in each name and so keeps the whole list.
  const wanted = text.toLowerCase()
  // The id is searched with its `zv.zelvan.` start, so a piece of that start matches all features.
  // The label is translated first, so people find what they read on screen and not the translation
  // key.
  const isFound = ({ key, labelKey }: ListedFeature) =>
    [key, t(labelKey)].some((name) => name.toLowerCase().includes(wanted))
  // Copies each group with its matches and leaves the shared list untouched, in the same order.
  // Groups without a match are dropped, so no heading stands alone: for `crop`, the page group
  // stays with `page.printMarks.crop` alone.
  return featureSettingsGroups
    .map((group) => ({ ...group, features: group.features.filter(isFound) }))
    .filter(({ features }) => features.length > 0)
}
