/*
 * Binds the stroke of the selected block to the shared colour inspector. colorFamily takes
 * readStrokeColor, which gives it the current state together with the functions that change and
 * capture it. For a line, the colour also goes to its fill when that is a plain colour.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { fillTypeOf } from 'editor-kit/ui/design-rules'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { captureIfValid, toPlainData } from 'editor-kit/ui/frame'
import { type ColorPropertyState, colorFamily, colorProperty, offeredColors } from '../color'
import { strokeSubject } from './selectedWithStroke'

const property = 'stroke/color'
const fillProperty = 'fill/color/value'

/**
 * Nothing unless the fill is of the colour type, as fill/color/value is read and written on it.
 */
const colorFill = (api: TrelvoEngine['block'], block: BlockId): BlockId | undefined =>
  fillTypeOf({ block: api }, block) === '//zv.zelvan.ozm/fill/color' ? api.getFill(block) : undefined

/** A line's fill takes part, so that both always agree. */
function readStrokeColor(engine: TrelvoEngine, block: BlockId, feature: EditorObject['feature']): ColorPropertyState {
  const api = engine.block
  const isLine = api.isLineOrigin(block)
  // Entries further down win over those of the same name from the two spreads.
  return {
    ...colorProperty(engine, block, property),
    ...offeredColors(feature, 'zv.zelvan.stroke'),
    setColor: (next) => {
      api.setColor(block, property, next)
      // Looked up at the time of writing, since the fill may have changed after the state was
      // read.
      const fill = isLine ? colorFill(api, block) : undefined
      if (fill !== undefined) api.setColor(fill, fillProperty, next)
    },
    captureColor: () =>
      captureIfValid(engine, [block], () => {
        // Keys start with the block's id because stroke colour and fill colour lie on two blocks.
        const fill = colorFill(api, block)
        return {
          [`${block}:${property}`]: toPlainData(api.getColor(block, property)),
          ...(fill !== undefined && { [`${fill}:${fillProperty}`]: toPlainData(api.getColor(fill, fillProperty)) }),
        }
      }),
    isPropertyEnabled: api.isStrokeEnabled(block),
    setIsPropertyEnabled: isLine ? undefined : (isEnabled) => api.setStrokeEnabled(block, isEnabled),
    isAllowedByScope: api.isAllowedByScope(block, strokeSubject.scope),
  }
}

/** The colour of an outline, and whether there is one. */
export const StrokeColorInspector = colorFamily({
  ...strokeSubject,
  readColor: readStrokeColor,
  name: 'Stroke',
  'data-cy': 'stroke',
  label: 'property.strokeColor',
  toggleLabel: 'input.stroke',
  description: 'property.strokeColor.description',
  donutHole: true,
  isBareInBar: true,
  panel: { id: '//zv.zelvan.panel/inspector/stroke/color', 'data-cy': 'stroke-color-subinspector-panel' },
})
