/*
 * Number fields for the width and height of the frame and for the offset of the picture in it, all
 * in the unit of the design. Each field shows what the engine reports, and a typed value goes
 * through a recorded edit, whose write sets it and gives back the length read after the next
 * engine update. The size rows share one ratio lock, which decides whether typing one side also
 * changes the other.
 */
import { getUnitSuffix } from 'editor-kit/ui/design-rules'
import { Field, NumberField, SectionRow } from 'editor-kit/ui/design-system'
import {
  AspectLock,
  afterNextEngineUpdate,
  type BlockSubject,
  blockSizeSnapshot,
  captureIfValid,
  followsDesign,
  InspectorSection,
  PropertyToggleGap,
  toRelativeSize,
  useRecordedEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useCropEdit } from './CropRotationControls'

const minimumSize = 0.1

/** How large the frame is that a picture is cropped by. */
export const CropSizeSection = followsDesign<BlockSubject>(function CropSizeSection({ engine, block }) {
  const t = useTranslate()
  const { block: api } = engine
  return (
    <InspectorSection title={t('property.crop.size')} headingLevel={3}>
      <SizeRow block={block} side="width">
        <AspectLock
          isLocked={api.isCropAspectRatioLocked(block)}
          setIsLocked={(isLocked) => {
            api.setCropAspectRatioLocked(block, isLocked)
            // The switch of the lock doesn't go through a recorded edit, so its undo step is added
            // here.
            engine.editor.addUndoStep()
          }}
          isDisabled={!api.isAllowedByScope(block, 'layer/resize')}
        />
      </SizeRow>
      <SizeRow block={block} side="height">
        <PropertyToggleGap />
      </SizeRow>
    </InspectorSection>
  )
})

interface SizeRowProps extends BlockSubject {
  readonly side: 'width' | 'height'
  readonly children: React.ReactNode
}

const SizeRow = followsDesign<SizeRowProps>(function SizeRow({ engine, block, side, children }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { block: api } = engine
  const edit = useRecordedEdit(engine, {
    // The lock is captured together with the size because write sets it too.
    capture: () =>
      captureIfValid(engine, [block], () => ({
        ...blockSizeSnapshot(engine, block),
        [`${block}:crop/aspectRatioLocked`]: api.isCropAspectRatioLocked(block),
      })),
    record: () => emit('action.image.crop'),
  })
  const readSize = () => ({ width: api.getFrameWidth(block), height: api.getFrameHeight(block) })
  const size = readSize()
  const write = (typed: number) => {
    const isLocked = api.isCropAspectRatioLocked(block)
    // With the lock on, both sides take the factor of the typed one: in a frame of 200 by 100, a
    // typed width of 300 gives 1.5 and so 300 by 150. Without the lock the height stays at 100.
    const scale = typed / size[side]
    const next = isLocked ? { width: size.width * scale, height: size.height * scale } : { ...size, [side]: typed }
    // The first of the two may already change what is a part of the whole.
    const width = toRelativeSize(engine, block, 'width', next.width)
    const height = toRelativeSize(engine, block, 'height', next.height)
    api.setWidth(block, width, true)
    api.setHeight(block, height, true)
    // isLocked was read before the sides were written, so a locked ratio ends up locked whatever
    // the two writes did to it.
    if (isLocked) api.setCropAspectRatioLocked(block, true)
    // Reads the engine anew, since size still holds the lengths from the render.
    return afterNextEngineUpdate(engine, () => readSize()[side])
  }
  const unit = getUnitSuffix(engine.scene.getDesignUnit())
  const label = t(`common.${side}`)
  const isDisabled = !api.isAllowedByScope(block, 'layer/resize')
  return (
    <SectionRow>
      <Field name={`crop-${side}`} label={label} isDisabled={isDisabled}>
        <NumberField
          name={`crop-${side}`}
          unit={unit}
          spec={{ min: minimumSize, step: 'any' }}
          value={size[side]}
          onWrite={(typed) => edit.write(() => write(typed))}
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
          inputProps={{ 'aria-label': t('property.crop.size.description', { dimension: label, unit }) }}
        />
      </Field>
      {children}
    </SectionRow>
  )
})

/**
 * Names the methods of engine.block that belong together for an axis: the x translation is a share
 * of the frame's width, the y translation one of its height.
 */
const axes = {
  x: { side: 'getFrameWidth', get: 'getCropTranslationX', set: 'setCropTranslationX' },
  y: { side: 'getFrameHeight', get: 'getCropTranslationY', set: 'setCropTranslationY' },
} as const

interface CropOffsetRowProps extends BlockSubject {
  readonly axis: 'x' | 'y'
  readonly isDisabled: boolean
}

/** How far a picture is moved in its frame. */
export const CropOffsetRow = followsDesign<CropOffsetRowProps>(function CropOffsetRow({
  engine,
  block,
  axis,
  isDisabled,
}) {
  const t = useTranslate()
  const edit = useCropEdit(engine, block)
  const { block: api } = engine
  const { side, get, set } = axes[axis]
  // The engine keeps a share and the field shows a length: a translation of 0.25 in a frame 200
  // wide reads as 50, and a typed 50 is written as 50 / 200 = 0.25.
  const read = () => api[get](block) * api[side](block)
  const name = `${axis}Offset`
  return (
    <SectionRow>
      <Field name={name} label={t('property.crop.offset', { axis: t(`common.axis.${axis}`) })} isDisabled={isDisabled}>
        <NumberField
          name={name}
          unit={getUnitSuffix(engine.scene.getDesignUnit())}
          spec={{ step: 'any' }}
          value={read()}
          onWrite={(typed) =>
            edit.write(() => {
              // The side is read at the time of the write, so the share fits the frame as it is
              // then.
              api[set](block, typed / api[side](block))
              return afterNextEngineUpdate(engine, read)
            })
          }
          onChangeEnd={edit.end}
          isDisabled={isDisabled}
        />
      </Field>
    </SectionRow>
  )
})
