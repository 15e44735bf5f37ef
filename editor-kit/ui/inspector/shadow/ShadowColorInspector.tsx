import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { selectedBlock } from 'editor-kit/ui/frame'
import { type ColorPropertyState, colorFamily, colorProperty, offeredColors } from '../color'

const scope = 'appearance/shadow'

/** The shadow itself is switched on and off elsewhere. */
const readShadowColor = (
  engine: TrelvoEngine,
  block: BlockId,
  feature: EditorObject['feature'],
): ColorPropertyState => ({
  ...colorProperty(engine, block, 'dropShadow/color'),
  ...offeredColors(feature, 'zv.zelvan.shadow'),
  isPropertyEnabled: engine.block.isDropShadowEnabled(block),
  isAllowedByScope: engine.block.isAllowedByScope(block, scope),
})

export const selectedWithShadow = selectedBlock('zv.zelvan.shadow', (api, block) => api.supportsDropShadow(block))

/** The colour of a shadow. Its panel lies over that of the shadow, which stays open. */
export const ShadowColorInspector = colorFamily({
  findSubject: selectedWithShadow,
  scope,
  readColor: readShadowColor,
  name: 'shadow-color',
  'data-cy': 'shadow-color',
  label: 'property.color',
  description: 'action.shadow.color.change',
  donutHole: true,
  panel: {
    id: '//zv.zelvan.panel/inspector/shadow/color',
    group: null,
    'data-cy': 'shadow-color-subinspector-panel',
  },
})
