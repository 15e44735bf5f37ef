/*
 * Holds the table of what a template's author can open up on a block, as groups of settings that
 * read and write the engine directly. Most entries come from `scope`, which ties a setting to one
 * engine scope; the two act-as-placeholder entries drive the placeholder behaviour of a fill or of
 * a text instead. Some settings depend on another: switching the parent off also clears what hangs
 * on it, and the dependent one reports itself disabled meanwhile. No state is kept here, so what
 * `get` returns is what the engine has at that moment.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isAudioBlock, isPageBlock, isTextBlock } from 'editor-kit/ui/design-rules'
import type { TranslationKey } from 'editor-kit/ui/translations'

type Blocks = TrelvoEngine['block']

/** One thing that the author of a template may let others change. */
export interface PlaceholderSetting {
  readonly name: string
  readonly label: TranslationKey
  readonly tooltip: TranslationKey
  readonly icon: string
  /** Follows `zv.zelvan.placeholder.`. */
  readonly feature: string
  /** Stands under the setting before it, on which it depends. */
  readonly isIndented?: boolean
  /**
   * Counted as active when true, and one active setting is enough to make the block a placeholder,
   * so this must not report true for something the block lacks.
   */
  get(api: Blocks, block: BlockId): boolean
  set(api: Blocks, block: BlockId, isOn: boolean): void
  /**
   * Depends on the block's present scopes, so it has to be asked again after another setting has
   * changed.
   */
  isDisabled?(api: Blocks, block: BlockId): boolean
}

export interface PlaceholderSettingGroup {
  readonly name: string
  readonly label: TranslationKey
  readonly description: TranslationKey
  /**
   * Takes the same prefix as a setting's flag. When it is off the whole group goes, whatever the
   * flags of its settings say.
   */
  readonly feature: string
  /**
   * Left out, the group applies to every block.
   */
  readonly appliesTo?: (engine: Pick<TrelvoEngine, 'block'>, block: BlockId) => boolean
  /**
   * A function, because labels can depend on the kind of block. The result is still filtered by
   * each setting's own flag.
   */
  readonly settings: (engine: Pick<TrelvoEngine, 'block'>, block: BlockId) => readonly PlaceholderSetting[]
}

/** Texts that have another one to explain them. */
type ExplainedText = {
  /**
   * Maps a key to itself if the same key with `.tooltip` exists and to `never` otherwise; indexing
   * by all keys then drops the `never`s. So `scope.layer.move` is accepted only as long as
   * `scope.layer.move.tooltip` is a key too, which is what the cast in `scope` relies on.
   */
  readonly [Key in TranslationKey]: `${Key}.tooltip` extends TranslationKey ? Key : never
}[TranslationKey]

/** A setting that is a scope of the block. */
const scope = (
  id: string,
  label: ExplainedText,
  icon: string,
  feature: string,
  more: Partial<PlaceholderSetting> = {},
): PlaceholderSetting => ({
  name: `scope-${id}`,
  label,
  tooltip: `${label}.tooltip` as TranslationKey,
  icon: `@zelvan/${icon}`,
  feature,
  get: (api, block) => api.isScopeEnabled(block, id),
  // `more` is spread after this, so an entry can replace the name, the label or this setter and
  // keep the rest.
  set: (api, block, isOn) => api.setScopeEnabled(block, id, isOn),
  ...more,
})

/**
 * Gives a check to be run later, not an answer: the scope is read each time `isDisabled` is
 * called.
 */
const isOff = (id: string) => (api: Blocks, block: BlockId) => !api.isScopeEnabled(block, id)

/**
 * Button and overlay are switched as a pair, since the fill's setting reads as on only with both.
 * Blocks without such controls are passed over silently.
 */
function setControls(api: Blocks, block: BlockId, isOn: boolean): void {
  if (!api.supportsPlaceholderControls(block)) return
  api.setPlaceholderControlsButtonEnabled(block, isOn)
  api.setPlaceholderControlsOverlayEnabled(block, isOn)
}

/** The fill that can stand for what others put in its place, if the block has one. */
function placeholderFill(api: Blocks, block: BlockId): BlockId | undefined {
  // A block without a fill, an invalid fill and a fill that can't be a placeholder all end as
  // undefined, so callers have a single case to handle.
  if (!api.supportsFill(block)) return undefined
  const fill = api.getFill(block)
  return api.isValid(fill) && api.supportsPlaceholderBehavior(fill) ? fill : undefined
}

const fillActsAsPlaceholder: PlaceholderSetting = {
  name: 'act-as-placeholder-fill',
  label: 'property.placeholderBehavior.description',
  tooltip: 'property.placeholderBehavior.graphic.tooltip',
  icon: '@zelvan/PlaceholderStripes',
  feature: 'fill.actAsPlaceholder',
  isIndented: true,
  isDisabled: isOff('fill/change'),
  // All four conditions must hold. With the behaviour and the button on but the overlay off, the
  // setting reads as off, and switching it on then sets all three.
  get(api, block) {
    const fill = placeholderFill(api, block)
    return (
      fill !== undefined &&
      api.isPlaceholderBehaviorEnabled(fill) &&
      api.isPlaceholderControlsButtonEnabled(block) &&
      api.isPlaceholderControlsOverlayEnabled(block)
    )
  },
  // The behaviour belongs to the fill but the controls belong to the block, hence the two
  // different ids. Without a suitable fill neither is touched.
  set(api, block, isOn) {
    const fill = placeholderFill(api, block)
    if (fill === undefined) return
    api.setPlaceholderBehaviorEnabled(fill, isOn)
    setControls(api, block, isOn)
  },
}

/** What depends on changing the fill goes with it. */
function setFillChangeScope(api: Blocks, block: BlockId, isOn: boolean): void {
  // Switching on changes this scope alone. Switching off goes on to clear the type scope, the
  // fill's behaviour and the controls, so off and on again leaves those three off. The controls
  // are cleared even when no suitable fill is found.
  api.setScopeEnabled(block, 'fill/change', isOn)
  if (isOn) return
  api.setScopeEnabled(block, 'fill/changeType', false)
  const fill = placeholderFill(api, block)
  if (fill !== undefined) api.setPlaceholderBehaviorEnabled(fill, false)
  setControls(api, block, false)
}

/**
 * Unlike the fill's counterpart, this works on the block itself and leaves the placeholder
 * controls alone.
 */
const textActsAsPlaceholder: PlaceholderSetting = {
  name: 'act-as-placeholder-text',
  label: 'property.placeholderBehavior.description',
  tooltip: 'property.placeholderBehavior.text.tooltip',
  icon: '@zelvan/PlaceholderStripes',
  feature: 'text.actAsPlaceholder',
  isIndented: true,
  isDisabled: isOff('text/edit'),
  get: (api, block) => api.supportsPlaceholderBehavior(block) && api.isPlaceholderBehaviorEnabled(block),
  set(api, block, isOn) {
    if (api.supportsPlaceholderBehavior(block)) api.setPlaceholderBehaviorEnabled(block, isOn)
  },
}

/**
 * Wraps settings that are the same for all blocks in the function that a group expects. The same
 * array is handed out on each call, so it must not be changed by whoever receives it.
 */
const fixed =
  (...settings: readonly PlaceholderSetting[]): PlaceholderSettingGroup['settings'] =>
  () =>
    settings

export const placeholderSettingGroups: readonly PlaceholderSettingGroup[] = [
  {
    name: 'layer-options',
    label: 'component.placeholder.general',
    description: 'component.placeholder.general.description',
    feature: 'general',
    settings: fixed(
      scope('layer/opacity', 'scope.layer.opacity', 'ColorOpacity', 'general.opacity'),
      scope('layer/blendMode', 'scope.layer.blendMode', 'Blendmode', 'general.blendMode'),
      scope('lifecycle/duplicate', 'scope.lifecycle.duplicate', 'Duplicate', 'general.duplicate'),
      scope('lifecycle/destroy', 'scope.lifecycle.destroy', 'TrashBin', 'general.delete'),
    ),
  },
  {
    name: 'arrange',
    label: 'component.placeholder.arrange',
    description: 'component.placeholder.arrange.description',
    feature: 'arrange',
    // Built for each block because a page has its own label for resizing. Only the label is
    // replaced: the tooltip was already derived from `scope.layer.resize` and stays. For other
    // blocks the spread adds nothing.
    settings: (engine, block) => [
      scope('layer/move', 'scope.layer.move', 'Move', 'arrange.move'),
      scope('layer/resize', 'scope.layer.resize', 'Scale', 'arrange.resize', {
        ...(isPageBlock(engine, block) && { label: 'scope.layer.resize.page' }),
      }),
      scope('layer/rotate', 'scope.layer.rotate', 'RotateCW', 'arrange.rotate'),
      scope('layer/flip', 'scope.layer.flip', 'FlipHorizontal', 'arrange.flip'),
    ],
  },
  {
    name: 'audio',
    label: 'component.placeholder.audio',
    description: 'component.placeholder.audio.description',
    feature: 'audio',
    appliesTo: isAudioBlock,
    settings: fixed(scope('fill/change', 'scope.audio.change', 'Replace', 'audio.change')),
  },
  {
    name: 'fill-text-graphic',
    label: 'component.placeholder.fill',
    description: 'component.placeholder.fill.description',
    feature: 'fill',
    // Here the label is chosen before `scope` is called, so the tooltip follows it: a text gets
    // `scope.fill.change.text` and `scope.fill.change.text.tooltip`. The setter is replaced by the
    // one that also clears dependents, while the getter still reads the plain scope.
    settings: (engine, block) => [
      scope(
        'fill/change',
        isTextBlock(engine, block) ? 'scope.fill.change.text' : 'scope.fill.change.graphic',
        'Replace',
        'fill.change',
        { set: setFillChangeScope },
      ),
      scope('fill/changeType', 'scope.fill.changeType', 'Replace', 'fill.changeType', {
        isIndented: true,
        isDisabled: isOff('fill/change'),
      }),
      fillActsAsPlaceholder,
      scope('layer/crop', 'scope.layer.crop', 'Crop', 'fill.crop'),
    ],
  },
  {
    name: 'shape',
    label: 'component.placeholder.shape',
    description: 'component.placeholder.shape.description',
    feature: 'shape',
    settings: fixed(scope('shape/change', 'scope.shape.change', 'ShapeStar', 'shape.change')),
  },
  {
    name: 'stroke',
    label: 'component.placeholder.stroke',
    description: 'component.placeholder.stroke.description',
    feature: 'stroke',
    settings: fixed(scope('stroke/change', 'scope.stroke.change', 'StrokeWeight', 'stroke.change')),
  },
  {
    name: 'text',
    label: 'component.placeholder.text',
    description: 'component.placeholder.text.description',
    feature: 'text',
    appliesTo: isTextBlock,
    settings: fixed(
      scope('text/edit', 'scope.text.edit', 'Edit', 'text.edit', {
        name: 'text/edit',
        // Switching editing off takes the placeholder behaviour with it; switching it on doesn't
        // bring that back.
        set(api, block, isOn) {
          api.setScopeEnabled(block, 'text/edit', isOn)
          if (!isOn) textActsAsPlaceholder.set(api, block, false)
        },
      }),
      textActsAsPlaceholder,
      scope('text/character', 'scope.text.character', 'Typeface', 'text.character'),
    ),
  },
  {
    name: 'appearance',
    label: 'component.placeholder.appearance',
    description: 'component.placeholder.appearance.description',
    feature: 'appearance',
    settings: fixed(
      scope('appearance/adjustments', 'scope.appearance.adjustments', 'Adjustments', 'appearance.adjustments'),
      scope('appearance/filter', 'scope.appearance.filter', 'Filter', 'appearance.filter'),
      scope('appearance/effect', 'scope.appearance.effect', 'Effects', 'appearance.effect'),
      scope('appearance/blur', 'scope.appearance.blur', 'Blur', 'appearance.blur'),
      scope('appearance/shadow', 'scope.appearance.shadow', 'DropShadow', 'appearance.shadow'),
      scope('appearance/animation', 'scope.appearance.animations', 'Animation', 'appearance.animations'),
    ),
  },
]
