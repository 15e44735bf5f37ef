/*
 * Builds the appearance entry of the bar for the first selected block. The children from the
 * payload, or the default ones, are normalized and reduced to those that apply. None left gives
 * nothing, one is placed directly as its own component, and several go behind a dropdown.
 * `isInUse` then reads the block to tell whether that dropdown is marked as active.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { effectGroupOf, hasAdjustments } from 'editor-kit/ui/inspector'
import { normalizeEntry, type OrderEntry } from 'editor-kit/ui/stores'

type Blocks = TrelvoEngine['block']

interface Topic {
  readonly scope: string
  readonly supports: (block: Blocks, id: BlockId) => boolean
}

/**
 * The keys are the names that `nameOf` cuts out of ids and that complete the feature ids. For
 * adjustment, filter and effect, the key plus an 's' must also equal the effect group that
 * `isInUse` compares with.
 */
const topics: Readonly<Record<string, Topic>> = {
  adjustment: { scope: 'appearance/adjustments', supports: (block, id) => block.supportsEffects(id) },
  filter: { scope: 'appearance/filter', supports: (block, id) => block.supportsEffects(id) },
  effect: { scope: 'appearance/effect', supports: (block, id) => block.supportsEffects(id) },
  blur: { scope: 'appearance/blur', supports: (block, id) => block.supportsBlur(id) },
  shadow: { scope: 'appearance/shadow', supports: (block, id) => block.supportsDropShadow(id) },
}

/**
 * Shadow isn't among the defaults, but it has a topic, so a payload can name it.
 */
const defaultChildren = ['adjustment', 'filter', 'effect', 'blur'].map((name) => `zv.zelvan.${name}.inspectorBar`)

/** Gathers what changes the looks of a block behind one button, or shows the only one that applies. */
export function appearanceItems({ builder, engine, trelvo, payload }: BuilderRenderContext): void {
  const { block } = engine
  const [selected] = block.findAllSelected()
  if (selected === undefined || !block.isValid(selected)) return
  const children = (payload.children ?? defaultChildren) as readonly OrderEntry[]
  const applies = (name: string) => {
    const topic = topics[name]
    // A child without a topic can't be checked here and counts as applying.
    if (!topic) return true
    const isOn = trelvo.feature.isEnabled(`zv.zelvan.${name}`)
    return isOn && topic.supports(block, selected) && block.isAllowedByScope(selected, topic.scope)
  }
  // Turns `zv.zelvan.blur.inspectorBar` into 'blur'; an id without these parts stays as it is.
  const nameOf = ({ id }: { readonly id: string }) => id.replace('zv.zelvan.', '').replace('.inspectorBar', '')
  const candidates = children
    .map((entry) => normalizeEntry(entry))
    .filter((entry) => entry.id !== 'zv.zelvan.separator' && applies(nameOf(entry)))
  const [first] = candidates
  if (!first) return
  if (candidates.length === 1) {
    // The id picks the component, and the entry's other fields become its payload.
    const { id: componentId, ...own } = first
    builder.Component('appearance-popover', { componentId, payload: own })
    return
  }
  // Receives the unfiltered `children`, so separators and order are kept; the candidates just
  // decide on the dropdown itself and its active state.
  builder.Dropdown('appearance-popover', {
    icon: '@zelvan/Appearance',
    label: 'input.style',
    tooltip: 'input.appearance.tooltip',
    variant: 'plain',
    showIndicator: false,
    activeStateStyle: 'pill',
    isActive: candidates.some((entry) => isInUse(block, selected, nameOf(entry))),
    children,
  })
}

/** Whether a block has such a look already. */
function isInUse(block: Blocks, id: BlockId, name: string): boolean {
  // Shadow and blur have their own calls on the block and aren't looked up among its effects.
  if (name === 'shadow') return block.isDropShadowEnabled(id)
  if (name === 'blur') return block.isValid(block.getBlur(id))
  if (!topics[name]) return false
  const effects = block.getEffects(id).filter((effect) => block.isValid(effect))
  return effects.some((effect) => {
    // For 'filter' the group has to be 'filters'. An adjustments effect counts only if
    // `hasAdjustments` finds some in it, as the effect alone can be present without changing the
    // look.
    const isOfTopic = effectGroupOf(block.getType(effect)) === `${name}s`
    return isOfTopic && (name !== 'adjustment' || hasAdjustments(block, effect))
  })
}
