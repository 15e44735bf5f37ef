/*
 * Draws number fields for a block's position and size and writes what is typed into the engine.
 * The section decides by enabled features and denials which rows appear and which are disabled;
 * position rows and size rows then share one layout for label, field and trailing slot. Values are
 * shown from the block's frame, converted when they are written, and read from the frame again
 * after the engine's next update. Each write runs inside an edit that the field closes when its
 * change ends.
 */
import type { Size } from 'basics/geometry'
import type { TrelvoEngine } from 'editor-kit/engine'
import { getUnitSuffix } from 'editor-kit/ui/design-rules'
import {
  Field,
  joinLabels,
  NumberField,
  type NumberFieldProps,
  SectionRow,
  Separator,
} from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  AspectLock,
  afterNextEngineUpdate,
  type BlockSubject,
  blockSizeSnapshot,
  captureIfValid,
  followsDesign,
  InspectorSection,
  PropertyToggleGap,
  toRelativePosition,
  toRelativeSize,
  useBlockEdit,
  useRecordedEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import type { ReactNode } from 'react'
import { minimumSize, resized } from './sizes'
import { transformDenials } from './transformDenials'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

interface SectionProps extends Props {
  /**
   * Held by the caller, as the width and the height row have to agree on it.
   */
  readonly aspectRatioLocked: boolean
  readonly setAspectRatioLocked: (isLocked: boolean) => void
}

/** Where a block lies and how large it is, in the design's unit. */
export const PositionAndSizeSection = followsDesign(function PositionAndSizeSection({
  engine,
  block,
  aspectRatioLocked,
  setAspectRatioLocked,
}: SectionProps) {
  const { feature } = useEditorSDK()
  const [hasPosition, hasSize] = [
    feature.isEnabled('zv.zelvan.transform.position'),
    feature.isEnabled('zv.zelvan.transform.size'),
  ]
  const denied = transformDenials(engine, block)
  const isLine = engine.block.isLineOrigin(block)
  // A line has no height row, so a lock that was set for another block mustn't scale its height
  // unseen. For a line the lock is off, whatever the state says.
  const size = { block, isLocked: aspectRatioLocked && !isLine, isDisabled: denied.resize }
  return (
    <InspectorSection>
      {hasPosition && (
        <>
          <PositionRow block={block} axis="x" isDisabled={denied.move} />
          <PositionRow block={block} axis="y" isDisabled={denied.move} />
        </>
      )}
      {hasPosition && hasSize && (
        <SectionRow>
          <Separator />
        </SectionRow>
      )}
      {hasSize && (
        <SizeRow {...size} side="width">
          {isLine ? (
            <PropertyToggleGap />
          ) : (
            <AspectLock isLocked={aspectRatioLocked} setIsLocked={setAspectRatioLocked} isDisabled={denied.resize} />
          )}
        </SizeRow>
      )}
      {hasSize && !isLine && (
        <SizeRow {...size} side="height">
          <PropertyToggleGap />
        </SizeRow>
      )}
    </InspectorSection>
  )
})

interface LengthRowProps extends Pick<NumberFieldProps, 'value' | 'unit' | 'spec' | 'onWrite' | 'onChangeEnd'> {
  readonly name: string
  readonly label: string
  readonly description: string
  readonly 'aria-label': string | undefined
  readonly isDisabled: boolean
  readonly children: ReactNode
}

const LengthRow = ({
  name,
  label,
  description,
  'aria-label': accessibleName,
  isDisabled,
  children,
  ...field
}: LengthRowProps) => (
  <SectionRow>
    <Field name={name} label={label} isDisabled={isDisabled}>
      <NumberField
        {...field}
        name={name}
        tooltip={description}
        isDisabled={isDisabled}
        inputProps={{ 'data-cy': name, 'aria-label': accessibleName }}
      />
    </Field>
    {children}
  </SectionRow>
)

/**
 * Engine methods by name for each axis; `as const` keeps the names literal, so that
 * `api[getFrame]` is still checked as a call.
 */
const axes = {
  x: { name: 'transform-position-horizontal', getFrame: 'getFrameX', getPosition: 'getPositionX', set: 'setPositionX' },
  y: { name: 'transform-position-vertical', getFrame: 'getFrameY', getPosition: 'getPositionY', set: 'setPositionY' },
} as const

const PositionRow = followsDesign(function PositionRow({
  engine,
  block,
  axis,
  isDisabled,
}: Props & { readonly axis: 'x' | 'y'; readonly isDisabled: boolean }) {
  const t = useTranslate()
  const { block: api } = engine
  const { name, getFrame, getPosition, set } = axes[axis]
  // The snapshot holds the position, which is written, and the frame, which is shown.
  const edit = useBlockEdit(engine, block, 'action.block.move', () => ({
    [`position/${axis}`]: api[getPosition](block),
    [`frame/${axis}`]: api[getFrame](block),
  }))
  const unit = getUnitSuffix(engine.scene.getDesignUnit())
  const texts = { axis: t(`common.axis.${axis}`), unit }
  const label = t('property.position', texts)
  const description = t('property.position.description', texts)
  return (
    <LengthRow
      name={name}
      label={label}
      description={description}
      aria-label={joinLabels(label, description)}
      unit={unit}
      spec={{ step: 'any' }}
      value={api[getFrame](block)}
      onWrite={(typed) =>
        edit.write(() => {
          // Typed in the terms of the frame, so it is converted before it becomes the block's
          // position.
          api[set](block, toRelativePosition(engine, block, axis, typed))
          // Read after the update, so that the field gets where the block has come to lie and not
          // the number that was typed.
          return afterNextEngineUpdate(engine, () => api[getFrame](block))
        })
      }
      onChangeEnd={edit.end}
      isDisabled={isDisabled}
    >
      <PropertyToggleGap />
    </LengthRow>
  )
})

interface SizeRowProps extends Props {
  readonly side: keyof Size
  readonly isLocked: boolean
  readonly isDisabled: boolean
  readonly children: ReactNode
}

const SizeRow = followsDesign(function SizeRow({ engine, block, side, isLocked, isDisabled, children }: SizeRowProps) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { block: api } = engine
  // Both sides are written within one edit, so a linked change is recorded as a single resize.
  const edit = useRecordedEdit(engine, {
    capture: () => captureIfValid(engine, [block], () => blockSizeSnapshot(engine, block)),
    record: () => emit('action.block.resize'),
  })
  // The size as last drawn: a linked change takes its proportions from here.
  const size = { width: api.getFrameWidth(block), height: api.getFrameHeight(block) }
  const set = {
    width: (length: number) => api.setWidth(block, toRelativeSize(engine, block, 'width', length), !isLocked),
    height: (length: number) => api.setHeight(block, toRelativeSize(engine, block, 'height', length), !isLocked),
  }
  const unit = getUnitSuffix(engine.scene.getDesignUnit())
  const description = t(`common.${side}.inUnit`, { unit })
  return (
    <LengthRow
      name={`transform-dimension-${side}`}
      label={t(`common.${side}`)}
      description={description}
      aria-label={description}
      unit={unit}
      spec={{ min: minimumSize, step: 'any' }}
      value={size[side]}
      onWrite={(typed) =>
        edit.write(() => {
          // At 10 by 5 and locked, a typed height of 4 gives a scale of 0.8 and so 8 by 4.
          // Unlocked, the width stays 10. A typed length below `minimumSize` is raised to it.
          const next = resized(size, side, typed, isLocked)
          const other = side === 'width' ? 'height' : 'width'
          // The typed side comes last, so that it has the final word should writing the other one
          // affect it. Unlocked, the other side is written with the length it has.
          set[other](next[other])
          set[side](next[side])
          return afterNextEngineUpdate(engine, () =>
            side === 'width' ? api.getFrameWidth(block) : api.getFrameHeight(block),
          )
        })
      }
      onChangeEnd={edit.end}
      isDisabled={isDisabled}
    >
      {children}
    </LengthRow>
  )
})
