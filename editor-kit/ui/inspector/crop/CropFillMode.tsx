/*
 * Lets the user choose between the content fill modes Crop, Cover and Contain. CropFillModeControl
 * decides whether there is a choice at all and whether it stands in a bar or in a labelled row;
 * CropFillModeSelect draws the menu and writes the chosen mode to the engine. The mode isn't held
 * in component state: it is read from the engine at each render.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, GenericLabel, Menu, Popover, SectionRow, Separator, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  ContentFillAlignmentSelect,
  followsDesign,
  isContentFillAlignmentAvailable,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import styles from './Crop.module.css'

interface Props extends BlockSubject {
  readonly inBar?: boolean
  readonly isDisabled?: boolean
}

const modes = [
  { mode: 'Crop', icon: '@zelvan/CropCropMode', label: 'property.crop.contentFillMode.crop' },
  { mode: 'Cover', icon: '@zelvan/CropCoverMode', label: 'property.crop.contentFillMode.cover' },
  { mode: 'Contain', icon: '@zelvan/CropFitMode', label: 'property.crop.contentFillMode.contain' },
] as const

/** A picture that may leave a part of its frame empty looks right in rectangles only. */
function offeredModes({ block: api }: TrelvoEngine, block: BlockSubject['block']) {
  const shape = api.getShape(block)
  // A block without a valid shape counts as a rectangle, and validity is tested first so that
  // getType is asked about valid shapes only.
  const isRectangle = !api.isValid(shape) || api.getType(shape) === '//zv.zelvan.ozm/shape/rect'
  // For other shapes Crop and Cover remain.
  return modes.filter(({ mode }) => mode !== 'Contain' || isRectangle)
}

const CropFillModeSelect = followsDesign<Props>(function CropFillModeSelect({ engine, block, inBar, isDisabled }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const trelvo = useEditorSDK()
  const { block: api } = engine
  // A mode that isn't in the list is shown as Crop, the first entry. The search covers all modes,
  // not just the offered ones, so a block that is set to Contain and has another shape still shows
  // Contain on the button, although the menu doesn't list it.
  const current = modes.find(({ mode }) => mode === api.getContentFillMode(block)) ?? modes[0]
  return (
    <Popover noContentPadding>
      {(trigger, { isOpen }) => (
        <Tooltip label={t('property.crop.contentFillMode.description')} paused={isOpen}>
          <Button
            {...trigger}
            name="contentFillModeSelect"
            data-cy="contentFillModeSelect"
            icon={current.icon}
            variant={inBar ? 'plain' : 'regular'}
            isDisabled={isDisabled}
            trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
          >
            {t(current.label)}
          </Button>
        </Tooltip>
      )}
      {({ closePopover }) => (
        <Menu.Container>
          {offeredModes(engine, block).map(({ mode, icon, label }) => (
            <Button
              key={mode}
              name={`contentFillModeOption.${mode}`}
              data-cy={`contentFillModeOption.${mode}`}
              variant="plain"
              icon={icon}
              isActive={mode === current.mode}
              onClick={() => {
                api.setContentFillMode(block, mode)
                emit('action.crop.contentFillMode')
                // Cover and Contain leave the menu open, which keeps the alignment select below
                // within reach where the block has one.
                if (mode === 'Crop') closePopover()
              }}
            >
              {t(label)}
            </Button>
          ))}
          {isContentFillAlignmentAvailable(trelvo, engine, block) && (
            <>
              <Separator />
              <div className={styles.alignment}>
                <ContentFillAlignmentSelect block={block} inBar />
              </div>
            </>
          )}
        </Menu.Container>
      )}
    </Popover>
  )
})

/** How a picture fills its frame. A frame whose ratio is fixed is always filled as it was cropped. */
export const CropFillModeControl = followsDesign<Props>(function CropFillModeControl({ engine, ...select }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // The rest of the props is handed on whole and without the engine, which followsDesign gives to
  // CropFillModeSelect itself.
  const { block, inBar, isDisabled } = select
  const { block: api } = engine
  const isOffered = feature.isEnabled('zv.zelvan.crop.fillMode', { engine }) && api.supportsContentFillMode(block)
  // Decided before either layout is chosen, so the label and the separator of the panel disappear
  // together with the select.
  if (!isOffered || api.isCropAspectRatioLocked(block)) return null
  if (inBar) return <CropFillModeSelect {...select} />
  return (
    <>
      <SectionRow>
        <GenericLabel isDisabled={isDisabled}>{t('property.crop.contentFillMode')}</GenericLabel>
        <CropFillModeSelect {...select} />
      </SectionRow>
      <SectionRow>
        <Separator />
      </SectionRow>
    </>
  )
})
