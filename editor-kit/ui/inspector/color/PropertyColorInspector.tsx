/*
 * Edits one colour property of one block, named by a block, a property and two translation keys,
 * through a swatch control and the panel that it opens. The control hands those four values on as
 * the panel's payload, and the panel reads them back under the same panel id, so the payload is
 * the whole link between the two. Both take their state from usePropertyColor, which reads the
 * engine on every call.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { type ControlProps, followsDesign, SubInspectorPanel, usePanelPayload } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { ColorControl } from './ColorControl'
import type { ColorPropertyState } from './ColorPropertyState'
import { ColorSubInspector } from './ColorSubInspector'
import { colorProperty } from './colorProperty'

/** Any colour of any block, such as one that an effect looks for. */
interface PropertyColor {
  readonly block: BlockId
  readonly property: string
  readonly i18nLabelString: string
  readonly i18nDescriptionString: string
}

const panelId = '//zv.zelvan.panel/inspector/property/color'

/** To be read by a part that follows the design; nothing when the block is gone. */
function usePropertyColor(engine: TrelvoEngine, { block, property }: PropertyColor): ColorPropertyState | undefined {
  // Has to come first, because colorProperty reads the colour from the block as soon as it is
  // called.
  if (!engine.block.isValid(block)) return undefined
  return {
    ...colorProperty(engine, block, property),
    isPropertyEnabled: true,
    isAllowedByScope: true,
    isAllowedByFeature: true,
    showPicker: true,
    includeAlpha: true,
    showLibrary: true,
  }
}

const PropertyColorControl = followsDesign<PropertyColor & ControlProps>(function PropertyColorControl({
  engine,
  block,
  property,
  i18nLabelString,
  i18nDescriptionString,
  ...control
}) {
  // Just these four values travel to the panel; what is left in control goes straight to
  // ColorControl.
  const payload = { block, property, i18nLabelString, i18nDescriptionString }
  const state = usePropertyColor(engine, payload)
  return (
    state && (
      <ColorControl
        {...control}
        panelId={panelId}
        payload={payload}
        name="effect-property-color-subinspector"
        data-cy="property-color"
        label={i18nLabelString as TranslationKey}
        description={i18nDescriptionString as TranslationKey}
        state={state}
      />
    )
  )
})

const PropertyColorPanelContent = followsDesign<PropertyColor>(function PropertyColorPanelContent({
  engine,
  ...color
}) {
  const t = useTranslate()
  const state = usePropertyColor(engine, color)
  return state && <ColorSubInspector title={t(color.i18nLabelString)} data-cy="property-color" state={state} />
})

const PropertyColorPanel = followsDesign(function PropertyColorPanel({ engine }) {
  // The cast checks nothing, so each of the four values is treated as possibly absent, and the
  // panel shows nothing until all of them are there.
  const { block, property, i18nLabelString, i18nDescriptionString } = usePanelPayload(panelId) as Partial<PropertyColor>
  // Compared with undefined rather than by truthiness, so a label or description without text
  // still counts as given. TypeScript carries the narrowing through this constant to the spread
  // below.
  const isComplete = property !== undefined && i18nLabelString !== undefined && i18nDescriptionString !== undefined
  if (!isComplete || block === undefined || !engine.block.isValid(block)) return null
  return (
    <SubInspectorPanel id={panelId} group={null} data-cy="property-color-subinspector-panel">
      <PropertyColorPanelContent {...{ block, property, i18nLabelString, i18nDescriptionString }} />
    </SubInspectorPanel>
  )
})

export const PropertyColorInspector = { Control: PropertyColorControl, Panel: PropertyColorPanel }
