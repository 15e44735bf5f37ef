import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { toSRGBColors } from 'editor-kit/ui/design-rules'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  captureIfValid,
  followsDesign,
  inspectorFamily,
  toPlainData,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ColorControl, type ColorPropertyState, ColorSubInspector } from '../color'
import { strokeSubject } from './selectedWithStroke'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

const panelId = '//zv.zelvan.panel/inspector/stroke/color'
const property = 'stroke/color'
const fillProperty = 'fill/color/value'

function colorFill(api: TrelvoEngine['block'], block: BlockId): BlockId | undefined {
  const fill = api.supportsFill(block) ? api.getFill(block) : undefined
  return fill !== undefined && api.isValid(fill) && api.getType(fill) === '//zv.zelvan.ozm/fill/color'
    ? fill
    : undefined
}

/** To be read by a part that follows the design. A line's fill takes part, so that both always agree. */
function useStrokeColor({ block: api, editor }: TrelvoEngine, block: BlockId): ColorPropertyState {
  const { engine, feature } = useEditorSDK()
  const color = api.getColor(block, property)
  const isLine = api.isLineOrigin(block)
  return {
    color,
    setColor: (next) => {
      api.setColor(block, property, next)
      const fill = isLine ? colorFill(api, block) : undefined
      if (fill !== undefined) api.setColor(fill, fillProperty, next)
    },
    captureColor: () =>
      captureIfValid(engine, [block], () => {
        const fill = colorFill(api, block)
        return {
          [`${block}:${property}`]: toPlainData(api.getColor(block, property)),
          ...(fill !== undefined && { [`${fill}:${fillProperty}`]: toPlainData(api.getColor(fill, fillProperty)) }),
        }
      }),
    previewColor: toSRGBColors(color, editor),
    isPropertyEnabled: api.isStrokeEnabled(block),
    setIsPropertyEnabled: isLine ? undefined : (isEnabled) => api.setStrokeEnabled(block, isEnabled),
    isAllowedByScope: api.isAllowedByScope(block, strokeSubject.scope),
    isAllowedByFeature: feature.isEnabled('zv.zelvan.stroke'),
    showPicker: feature.isEnabled('zv.zelvan.stroke.color.picker'),
    includeAlpha: feature.isEnabled('zv.zelvan.stroke.color.picker.opacity'),
    showLibrary: feature.isEnabled('zv.zelvan.stroke.color.library'),
  }
}

/** The colour of an outline, and whether there is one. */
export const StrokeColorInspector = inspectorFamily({
  ...strokeSubject,
  Control: followsDesign(function StrokeColorControl({ engine, block, ...control }: Props & ControlProps) {
    return (
      <ColorControl
        {...control}
        hideLabel={control.inBar}
        panelId={panelId}
        name="Stroke"
        data-cy="stroke"
        label="property.strokeColor"
        toggleLabel="input.stroke"
        description="property.strokeColor.description"
        donutHole
        state={useStrokeColor(engine, block)}
      />
    )
  }),
  PanelContent: followsDesign(function StrokeColorPanelContent({ engine, block }: Props) {
    const t = useTranslate()
    const state = useStrokeColor(engine, block)
    return (
      <ColorSubInspector
        title={t('property.strokeColor')}
        toggleLabel={t('input.stroke')}
        data-cy="stroke"
        state={state}
        isDisabled={!state.isAllowedByScope}
      />
    )
  }),
  panel: { id: panelId, 'data-cy': 'stroke-color-subinspector-panel' },
})
