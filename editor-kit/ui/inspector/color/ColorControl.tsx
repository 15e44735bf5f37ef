/*
 * Turns the state of one colour into a button that opens or closes the panel for it. The state
 * comes from the caller and the open panel from the SDK's `ui`, so nothing is kept here. Both
 * forms, the bar button and the inspector row, share name, preview and click; they differ in how
 * they show a property that is switched off.
 */
import { isGradientFillType } from 'editor-kit/ui/design-rules'
import {
  ColorPreviewButton,
  ColorPreviewFieldButton,
  Field,
  Icon,
  SectionRow,
  Tooltip,
} from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type ControlProps, PropertyToggle } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import type { ColorPropertyState } from './ColorPropertyState'

/**
 * Just the part of the state that is read here, so that a caller can offer the control without
 * supplying setters for colour or gradient.
 */
type ShownState = Pick<
  ColorPropertyState,
  | 'previewColor'
  | 'colorMode'
  | 'isPropertyEnabled'
  | 'setIsPropertyEnabled'
  | 'isAllowedByScope'
  | 'isAllowedByFeature'
>

export interface ColorControlProps extends ControlProps {
  readonly panelId: string
  /** Given to the panel as it opens, where several colours share one. */
  readonly payload?: Readonly<Record<string, unknown>>
  readonly name: string
  readonly label: TranslationKey
  /** Of what is switched on and off, where that is more than the colour. */
  readonly toggleLabel?: TranslationKey
  readonly description: TranslationKey
  readonly state: ShownState
  /** The swatch of a line rather than of an area. */
  readonly donutHole?: boolean
  readonly 'data-cy'?: string
}

const gradientLabels = {
  Linear: 'property.gradientType.linear',
  Radial: 'property.gradientType.radial',
  Conical: 'property.gradientType.conical',
} as const

/** Shows a colour and opens its panel: a row of the block inspector, or a button of a bar. */
export const ColorControl = observer(function ColorControl(props: ColorControlProps) {
  const { panelId, payload, name, donutHole = false, 'data-cy': dataCy = 'color-inspector' } = props
  const { inBar = false, hideLabel = false, onClick } = props
  const { previewColor, colorMode = 'Solid', isPropertyEnabled, setIsPropertyEnabled } = props.state
  const { isAllowedByScope, isAllowedByFeature } = props.state
  const t = useTranslate()
  const { ui } = useEditorSDK()
  // A missing feature removes the control, whereas a missing scope below leaves it visible but
  // disabled.
  if (!isAllowedByFeature) return null

  const isDisabled = props.isDisabled || !isAllowedByScope
  // Where several colours share a panel, the id alone would mark them all as open, so the payload
  // is compared as well. Without a payload the id decides.
  const isOpen = ui.isPanelInFront(panelId, payload && { payload })
  const label = t(props.label)
  const description = t(props.description)
  // Also narrows `colorMode` to the keys of `gradientLabels`: `Linear` leads to
  // `property.gradientType.linear`, while `Solid` keeps its plain preview.
  const isGradient = isGradientFillType(colorMode)
  const shared = {
    name,
    'data-cy': dataCy,
    previewColor,
    customPreviewLabel: isGradient ? t(gradientLabels[colorMode]) : undefined,
    invertedLabel: isGradient,
    // The caller's handler runs before the panel changes. If the shared panel shows another
    // colour, `isOpen` is false and the click opens it with this payload rather than closing it.
    onClick: () => {
      onClick?.()
      if (isOpen) ui.closePanel(panelId)
      else ui.openPanel(panelId, { payload })
    },
  }
  if (inBar) {
    // In a bar there is no toggle, so a property that is off is struck through and the button can
    // still open its panel.
    return (
      <Tooltip label={description}>
        <ColorPreviewFieldButton
          {...shared}
          aria-label={hideLabel ? description : undefined}
          isActive={isOpen}
          donutHole={donutHole}
          strikeThrough={!isPropertyEnabled}
          hideLabel={hideLabel}
          isDisabled={isDisabled}
        >
          {label}
        </ColorPreviewFieldButton>
      </Tooltip>
    )
  }
  // In a row the colour button is disabled while the property is off, but the toggle beside it is
  // not, or the property could never be switched on again from here.
  return (
    <SectionRow>
      <Field name={name} label={label} isDisabled={isDisabled || !isPropertyEnabled}>
        <Tooltip label={description}>
          <Field.Control>
            <ColorPreviewButton
              {...shared}
              renderChevronIcon={() => <Icon icon="@zelvan/ChevronRight" />}
              isDisabled={isDisabled || !isPropertyEnabled}
            />
          </Field.Control>
        </Tooltip>
      </Field>
      {setIsPropertyEnabled && (
        <PropertyToggle
          label={props.toggleLabel ? t(props.toggleLabel) : label}
          isEnabled={isPropertyEnabled}
          toggleProperty={(invert) => setIsPropertyEnabled(invert(isPropertyEnabled))}
          isDisabled={isDisabled}
          data-cy={`propertyToggle-${dataCy}`}
        />
      )}
    </SectionRow>
  )
})
