/*
 * Gives strokes a row that opens a panel, and fills that panel with selects and the dash input.
 * The row and the panel share one id, by which the row also asks whether the panel is in front.
 * What the panel offers depends on the features switched on, on whether the block is a line, and
 * on whether the stroke has dashes. Each select reads its value from the engine and writes back
 * through StrokeChoice, which emits the undo step.
 */
import type { StrokeCap, StrokeCornerGeometry, StrokePosition } from 'editor-kit/module'
import { Button, Field, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  InspectorSection,
  inspectorFamily,
  Panel,
  PropertyToggleGap,
} from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { StrokeChoice } from './StrokeChoice'
import { StrokeDashArrayInput } from './StrokeDashArrayInput'
import { strokeSubject } from './selectedWithStroke'

/**
 * Ties each select's values to the engine's type, so an unknown value does not compile.
 */
interface Choice<Value> {
  readonly value: Value
  readonly label: TranslationKey
  readonly icon: string
}

/**
 * AdvancedStrokeRow opens and closes the panel by this id, so it must be the one registered below.
 */
const strokePropertiesPanelId = '//zv.zelvan.panel/inspector/stroke/properties'

/**
 * Serves line ends and dash ends alike.
 */
const caps: readonly Choice<StrokeCap>[] = [
  { value: 'Butt', label: 'property.strokeCap.butt', icon: '@zelvan/None' },
  { value: 'Round', label: 'property.strokeCap.round', icon: '@zelvan/StrokeCapRound' },
  { value: 'Square', label: 'property.strokeCap.square', icon: '@zelvan/StrokeCapSquare' },
]

const positions: readonly Choice<StrokePosition>[] = [
  { value: 'Inner', label: 'property.strokePosition.inner', icon: '@zelvan/StrokePositionInside' },
  { value: 'Center', label: 'property.strokePosition.center', icon: '@zelvan/StrokePositionCenter' },
  { value: 'Outer', label: 'property.strokePosition.outer', icon: '@zelvan/StrokePositionOutside' },
]

const joins: readonly Choice<StrokeCornerGeometry>[] = [
  { value: 'Miter', label: 'property.strokeCornerGeometry.miter', icon: '@zelvan/CornerJoinMiter' },
  { value: 'Bevel', label: 'property.strokeCornerGeometry.bevel', icon: '@zelvan/CornerJoinBevel' },
  { value: 'Round', label: 'property.strokeCornerGeometry.round', icon: '@zelvan/CornerJoinRound' },
]

/**
 * as const keeps each end a literal, from which capSelect builds method names that the compiler
 * can check.
 */
const lineEnds = [
  { end: 'StartCap', name: 'select-stroke-start-cap', label: 'property.strokeStartPoint' },
  { end: 'EndCap', name: 'select-stroke-end-cap', label: 'property.strokeEndPoint' },
] as const

const dashEnds = [
  { end: 'DashStartCap', name: 'select-stroke-dash-start-cap', label: 'property.strokeDashStartCap' },
  { end: 'DashEndCap', name: 'select-stroke-dash-end-cap', label: 'property.strokeDashEndCap' },
] as const

/** How a stroke is drawn in detail: its ends, dashes, corners, and on which side of the edge it lies. */
export const StrokePropertiesInspector = inspectorFamily({
  ...strokeSubject,
  Control: followsDesign<BlockSubject & ControlProps>(function StrokePropertiesControl({
    engine: { block: api },
    block,
    isDisabled,
  }) {
    // The gap is left out for a line, whose stroke cannot be switched off in the colour inspector
    // either.
    return <AdvancedStrokeRow name="stroke-properties" isDisabled={isDisabled} hasGap={!api.isLineOrigin(block)} />
  }),
  PanelContent: followsDesign<BlockSubject>(function StrokePropertiesPanelContent({ engine: { block: api }, block }) {
    const t = useTranslate()
    const { feature } = useEditorSDK()
    // has('cap') asks for the feature zv.zelvan.stroke.cap.
    const has = (part: string) => feature.isEnabled(`zv.zelvan.stroke.${part}`)
    // Worked out here because the panel's content is given the block but no isDisabled.
    const isDisabled = !api.isAllowedByScope(block, strokeSubject.scope)
    const isLine = api.isLineOrigin(block)
    // A pattern counts even while the style is Solid: such a stroke with the lengths 4 and 2 has
    // dashes here.
    const hasDashes = api.getStrokeStyle(block) !== 'Solid' || api.getStrokeDashArray(block).length > 0
    // DashEndCap, for example, reads with getStrokeDashEndCap and writes with setStrokeDashEndCap.
    // The key is needed as the selects are rendered from a list.
    const capSelect = ({ end, name, label }: (typeof lineEnds | typeof dashEnds)[number], isOff: boolean) => (
      <StrokeChoice
        key={name}
        name={name}
        label={label}
        value={api[`getStroke${end}`](block)}
        choices={caps}
        isDisabled={isOff}
        onChange={(cap) => api[`setStroke${end}`](block, cap)}
        event="action.strokeCap.change"
      />
    )
    // Ends of the line itself appear for lines alone, position and corners for other blocks. Dash
    // ends appear for both, but stay disabled until there are dashes; the dash input does not wait
    // for them, since it can bring them about.
    return (
      <>
        <Panel.Header>
          <Panel.Title>{t('common.advanced')}</Panel.Title>
        </Panel.Header>
        <Panel.Content>
          <div data-cy="subInspector_scroll_content_wrapper">
            <InspectorSection>
              {has('cap') && isLine && lineEnds.map((end) => capSelect(end, isDisabled))}
              {has('cap') && dashEnds.map((end) => capSelect(end, isDisabled || !hasDashes))}
              {has('dash') && <StrokeDashArrayInput />}
              {has('position') && !isLine && (
                <StrokeChoice
                  name="select-stroke-position"
                  label="property.strokePosition"
                  description="property.strokePosition.description"
                  value={api.getStrokePosition(block)}
                  choices={positions}
                  isDisabled={isDisabled}
                  onChange={(position) => api.setStrokePosition(block, position)}
                  event="action.property.update"
                />
              )}
              {has('cornerGeometry') && !isLine && (
                <StrokeChoice
                  name="select-stroke-corner-geometry"
                  label="property.strokeCornerGeometry"
                  description="property.strokeCornerGeometry.description"
                  value={api.getStrokeCornerGeometry(block)}
                  choices={joins}
                  isDisabled={isDisabled}
                  onChange={(join) => api.setStrokeCornerGeometry(block, join)}
                  event="action.property.update"
                />
              )}
            </InspectorSection>
          </div>
        </Panel.Content>
      </>
    )
  }),
  panel: { id: strokePropertiesPanelId, 'data-cy': 'stroke-properties-subinspector-panel' },
})

interface AdvancedStrokeRowProps {
  readonly name: string
  readonly isDisabled?: boolean
  readonly hasGap?: boolean
  /** From a bar it only opens the panel. */
  readonly onlyOpens?: boolean
}

/** Leads to the details of a stroke. */
export const AdvancedStrokeRow = followsDesign(function AdvancedStrokeRow({
  name,
  isDisabled,
  hasGap = false,
  onlyOpens = false,
}: AdvancedStrokeRowProps) {
  const t = useTranslate()
  const { ui } = useEditorSDK()
  const isOpen = ui.isPanelInFront(strokePropertiesPanelId)
  return (
    <SectionRow>
      <Field name={name} label={t('common.advanced')} isDisabled={isDisabled}>
        <Tooltip label={t('property.advancedStrokeOptions.description')}>
          <Field.Control>
            <Button
              data-cy={name}
              trailingIcon="@zelvan/ChevronRight"
              activeStateStyle="pill"
              isDisabled={isDisabled}
              onClick={() => {
                // A click closes the panel when it is in front, unless onlyOpens is set; then the
                // click asks for the panel again.
                if (isOpen && !onlyOpens) ui.closePanel(strokePropertiesPanelId)
                else ui.openPanel(strokePropertiesPanelId)
              }}
            >
              {t('property.advancedStrokeOptions')}
            </Button>
          </Field.Control>
        </Tooltip>
      </Field>
      {hasGap && <PropertyToggleGap />}
    </SectionRow>
  )
})
