/*
 * Ties the background colour of a text to the shared colour inspector. The family finds the block,
 * gets its state from readTextBackgroundColor and writes through the setters in that state. The
 * search for the block is exported, so that the row with the size and corners of the box goes by
 * the same selection.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { selectedBlock } from 'editor-kit/ui/frame'
import { type ColorPropertyState, colorFamily, colorProperty, offeredColors } from '../../color'

const topic = 'zv.zelvan.text.background'
/**
 * The colour hangs on this scope, whereas the row around it asks for 'text/character'.
 */
const scope = 'fill/change'

function readTextBackgroundColor(
  engine: TrelvoEngine,
  block: BlockId,
  feature: EditorObject['feature'],
): ColorPropertyState {
  const { block: api } = engine
  const isOnPath = api.getTextOnPath(block) !== null
  return {
    ...colorProperty(engine, block, 'backgroundColor/color'),
    ...offeredColors(feature, topic, topic),
    isPropertyEnabled: api.isBackgroundColorEnabled(block),
    // Switches the box as a whole; the size fields of the row show only while it is on.
    setIsPropertyEnabled: (isEnabled) => api.setBackgroundColorEnabled(block, isEnabled),
    // There is no box behind a text on a path.
    isAllowedByScope: api.isAllowedByScope(block, scope) && !isOnPath,
  }
}

export const selectedWithBackground = selectedBlock(topic, (api, block) => api.supportsBackgroundColor(block))

/** The colour of the box behind the selected text. */
export const TextBackgroundColorInspector = colorFamily({
  findSubject: selectedWithBackground,
  scope,
  readColor: readTextBackgroundColor,
  name: 'text-background-color',
  'data-cy': 'text-background-color',
  label: 'property.textBackground',
  description: 'property.textBackground.description',
  panel: {
    id: '//zv.zelvan.panel/inspector/text/background/color',
    'data-cy': 'text-background-color-subinspector-panel',
  },
})
