/*
 * Builds the panel in which a shadow is switched on and shaped: colour, angle, distance and blur,
 * each shown only if its feature is enabled. The panel reads the engine at render and passes the
 * block and a disabled flag down to its rows. Typed values go through `useBlockEdit`, whose
 * `write` sets the engine and returns what it then holds, and whose `end` is called when the
 * change ends. Angle and distance share one hook, since the engine stores them together as an x
 * and a y.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import {
  Button,
  Field,
  InputGroup,
  NumberField,
  SectionRow,
  Separator,
  StepperNumberField,
  Tooltip,
} from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  followsDesign,
  InspectorSection,
  lengthField,
  Panel,
  PropertyToggle,
  SwitchedContent,
  useBlockEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { ShadowColorInspector } from './ShadowColorInspector'
import styles from './ShadowPanelContent.module.css'
import { readShadowOffset, type ShadowOffset, writeShadowOffset } from './shadowOffset'
import { switchShadow } from './switchShadow'

interface RowProps extends BlockSubject {
  readonly isDisabled: boolean
}

export const ShadowPanelContent = followsDesign<BlockSubject>(function ShadowPanelContent({ engine, block }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const label = t('input.shadow.label')
  const isEnabled = engine.block.isDropShadowEnabled(block)
  const isDenied = !engine.block.isAllowedByScope(block, 'appearance/shadow')
  const setEnabled = (enabled: boolean) => switchShadow(engine.block, block, enabled)
  // The rows are locked both without permission and while the shadow is off. The header's toggle
  // looks at the permission alone, or a shadow that is off could not be switched on there.
  const row = { block, isDisabled: isDenied || !isEnabled }
  return (
    <>
      <Panel.Header
        action={
          <PropertyToggle
            label={label}
            isEnabled={isEnabled}
            toggleProperty={(invert) => setEnabled(invert(isEnabled))}
            isDisabled={isDenied}
            data-cy="propertyToggle-shadow"
          />
        }
      >
        <Panel.Title>{label}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <SwitchedContent label={label} isEnabled={isEnabled} onEnable={isDenied ? undefined : () => setEnabled(true)}>
          <InspectorSection>
            {feature.isEnabled('zv.zelvan.shadow.color') && (
              <>
                <ShadowColorInspector.Control />
                <SectionRow>
                  <Separator />
                </SectionRow>
              </>
            )}
            {feature.isEnabled('zv.zelvan.shadow.offset') && (
              <>
                <AngleRow {...row} />
                <DistanceRow {...row} />
              </>
            )}
            {feature.isEnabled('zv.zelvan.shadow.blur') && <BlurRow {...row} />}
          </InspectorSection>
        </SwitchedContent>
      </Panel.Content>
    </>
  )
})

/** Angle and distance are two views of one offset: a gesture on either records both. */
function useOffsetEdit(engine: TrelvoEngine, block: BlockSubject['block'], event: string) {
  // The callback derives both values from the engine's x and y whenever it is called, so it
  // reports the state of that moment and not that of the render.
  const edit = useBlockEdit(engine, block, event, () => {
    const { angle, distance } = readShadowOffset(engine.block, block)
    return { 'dropShadow/angle': angle, 'dropShadow/distance': distance }
  })
  const offset = readShadowOffset(engine.block, block)
  const change = (part: Partial<ShadowOffset>) =>
    edit.write(() => {
      // The rest of the offset is read at the time of writing, as several writes can come before
      // the next render and `offset` would then be stale. Setting only the distance to 10 on an
      // angle of 0 and a distance of 40 writes x 0 and y 10.
      writeShadowOffset(engine.block, block, { ...readShadowOffset(engine.block, block), ...part })
      // Read back, since the angle returns in its normal range: 270 at distance 10 is stored as x
      // 10 and y 0, which reads as -90. The field gets that value from `onWrite`.
      return readShadowOffset(engine.block, block)
    })
  return { offset, change, end: edit.end }
}

const AngleRow = followsDesign<RowProps & BlockSubject>(function AngleRow({ engine, block, isDisabled }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  // The event name is what tells the two rows apart: both write x and y, but each is recorded as a
  // change of its own.
  const { offset, change, end } = useOffsetEdit(engine, block, 'action.shadow.angle.change')
  const rotateLabel = t('action.shadow.angle.rotate')
  return (
    <SectionRow>
      <Field name="shadow-angle" label={t('input.shadow.angle')} isDisabled={isDisabled}>
        <InputGroup>
          <NumberField
            name="shadow-angle"
            tooltip={t('action.shadow.angle.change')}
            unit="°"
            spec={{ min: -360, max: 360, step: 1 }}
            value={offset.angle}
            onWrite={(angle) => change({ angle })?.angle}
            onChangeEnd={end}
            isDisabled={isDisabled}
          />
          <Tooltip label={rotateLabel}>
            <Button
              name="shadow-angle-rotate"
              aria-label={rotateLabel}
              className={styles.rotate}
              icon="@zelvan/RotateCW"
              isDisabled={isDisabled}
              onClick={() => {
                // A click is complete in itself, so it writes directly and emits its own event
                // instead of opening an edit that would have to be ended. The sum may leave the
                // range of -180 to 180, because only the direction is stored: 170 + 45 = 215 reads
                // back as -145.
                writeShadowOffset(engine.block, block, { ...offset, angle: offset.angle + 45 })
                emit('action.shadow.angle.rotate')
              }}
            />
          </Tooltip>
        </InputGroup>
      </Field>
    </SectionRow>
  )
})

const DistanceRow = followsDesign<RowProps & BlockSubject>(function DistanceRow({ engine, block, isDisabled }) {
  const label = useTranslate()('input.shadow.distance')
  // Shares the hook with the angle, so a new distance keeps the direction. The field's minimum of
  // 0 matters here, as a negative distance would flip the shadow to the opposite side and read
  // back as a positive one.
  const { offset, change, end } = useOffsetEdit(engine, block, 'action.shadow.distance.change')
  return (
    <SectionRow>
      <Field name="shadow-distance" label={label} isDisabled={isDisabled}>
        <StepperNumberField
          {...lengthField(engine, { min: 0 })}
          name="shadow-distance"
          propertyLabel={label}
          value={offset.distance}
          onWrite={(distance) => change({ distance })?.distance}
          onChangeEnd={end}
          isDisabled={isDisabled}
        />
      </Field>
    </SectionRow>
  )
})

const BlurRow = followsDesign<RowProps & BlockSubject>(function BlurRow({ engine, block, isDisabled }) {
  const label = useTranslate()('input.shadow.blur')
  const api = engine.block
  // The engine keeps a radius for each axis, while the row offers a single number. Both are in the
  // record because both get written.
  const edit = useBlockEdit(engine, block, 'action.shadow.blur.change', () => ({
    'dropShadow/blurRadius/x': api.getDropShadowBlurRadiusX(block),
    'dropShadow/blurRadius/y': api.getDropShadowBlurRadiusY(block),
  }))
  return (
    <SectionRow>
      <Field name="shadow-blur" label={label} isDisabled={isDisabled}>
        <StepperNumberField
          {...lengthField(engine, { min: 0 })}
          name="shadow-blur"
          propertyLabel={label}
          value={api.getDropShadowBlurRadiusX(block)}
          onWrite={(radius) =>
            edit.write(() => {
              // Both axes get the same radius within one write, so the blur stays even. The field
              // shows x alone, and a block whose radii differ loses that difference with the first
              // change here.
              api.setDropShadowBlurRadiusX(block, radius)
              api.setDropShadowBlurRadiusY(block, radius)
              return api.getDropShadowBlurRadiusX(block)
            })
          }
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
        />
      </Field>
    </SectionRow>
  )
})
