/*
 * Shows and sets where a block's fill lies in its frame, as one of nine positions. The engine
 * keeps a vertical and a horizontal value, and the table of positions joins each pair to an icon
 * and a translation key. The grid writes a choice to the engine, the select opens that grid in a
 * popover, and the control puts the select in a row or a bar once the availability check has
 * passed. No choice is kept in React state: the parts read the engine as they are drawn, and are
 * drawn again when those values change.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { Button, GenericLabel, joinLabels, Menu, Popover, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { type EditorObject, useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useUIEventEmit } from '../../interface-events'
import { followsDesign } from '../family'
import styles from './ContentFillAlignmentSelect.module.css'

/** Row by row of a grid. */
const contentFillAlignments = [
  { vertical: 'Top', horizontal: 'Left', icon: '@zelvan/ArrowUpLeft', key: 'topLeft' },
  { vertical: 'Top', horizontal: 'Center', icon: '@zelvan/ArrowUp', key: 'topCenter' },
  { vertical: 'Top', horizontal: 'Right', icon: '@zelvan/ArrowUpRight', key: 'topRight' },
  { vertical: 'Center', horizontal: 'Left', icon: '@zelvan/ArrowLeft', key: 'centerLeft' },
  { vertical: 'Center', horizontal: 'Center', icon: '@zelvan/ArrowsCenter', key: 'centerCenter' },
  { vertical: 'Center', horizontal: 'Right', icon: '@zelvan/ArrowRight', key: 'centerRight' },
  { vertical: 'Bottom', horizontal: 'Left', icon: '@zelvan/ArrowDownLeft', key: 'bottomLeft' },
  { vertical: 'Bottom', horizontal: 'Center', icon: '@zelvan/ArrowDown', key: 'bottomCenter' },
  { vertical: 'Bottom', horizontal: 'Right', icon: '@zelvan/ArrowDownRight', key: 'bottomRight' },
] as const

type Alignment = (typeof contentFillAlignments)[number]

/**
 * The middle of the grid: second row, second column, so 1 × 3 + 1 = 4. It depends on the order of
 * the table, so moving entries there changes what this picks.
 */
const centred: Alignment = contentFillAlignments[4]

/**
 * Gives back the table's own entry, not a copy, which lets the grid find the active button with
 * `===`. 'Bottom' and 'Left', for example, give the seventh entry, with the key 'bottomLeft'. A
 * pair that isn't in the table gives undefined.
 */
function currentAlignment({ block: api }: TrelvoEngine, block: BlockId): Alignment | undefined {
  const vertical = api.getContentFillVerticalAlignment(block)
  const horizontal = api.getContentFillHorizontalAlignment(block)
  return contentFillAlignments.find((each) => each.vertical === vertical && each.horizontal === horizontal)
}

/** Whether there is anything to align: a picture that is cropped by hand lies where it was put. */
export const isContentFillAlignmentAvailable = (
  { feature }: EditorObject,
  engine: TrelvoEngine,
  block: BlockId,
): boolean =>
  feature.isEnabled('zv.zelvan.crop.fillAlignment', { engine }) &&
  feature.isEnabled('zv.zelvan.crop.fillMode', { engine }) &&
  engine.block.supportsContentFillMode(block) &&
  engine.block.getContentFillMode(block) !== 'Crop'

interface Tracked {
  readonly engine: TrelvoEngine
  readonly block: BlockId
}

interface SelectProps extends Tracked {
  /**
   * Picks the plain button, and in `ContentFillAlignmentControl` also leaves out the row and its
   * label.
   */
  readonly inBar?: boolean
  readonly isDisabled?: boolean
}

export const ContentFillAlignmentGrid = followsDesign(function ContentFillAlignmentGrid({
  engine,
  block,
  onAfterSelect,
}: Tracked & { readonly onAfterSelect?: () => void }) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const current = currentAlignment(engine, block)
  // Writes only the axis that differs: going from 'topLeft' to 'topRight' sets the horizontal
  // value and leaves the vertical one alone.
  const choose = ({ horizontal, vertical }: Alignment) => {
    const { block: api } = engine
    if (api.getContentFillHorizontalAlignment(block) !== horizontal)
      api.setContentFillHorizontalAlignment(block, horizontal)
    if (api.getContentFillVerticalAlignment(block) !== vertical) api.setContentFillVerticalAlignment(block, vertical)
    // Comes after both writes, so that one event covers the whole choice, even if it changed two
    // values. It is also emitted when the current position is chosen again.
    emit('action.crop.contentFillMode')
    // The select passes its popover's close function here; a grid that stands by itself can go
    // without.
    onAfterSelect?.()
  }
  return (
    <div className={styles.grid} data-cy="contentFillAlignmentSelectOptions">
      {contentFillAlignments.map((alignment) => {
        const label = t(`property.crop.contentFillAlignment.${alignment.key}`)
        return (
          <Tooltip key={alignment.key} label={label}>
            <Button
              name={`contentFillAlignment.${alignment.vertical}.${alignment.horizontal}`}
              aria-label={label}
              icon={alignment.icon}
              variant="plain"
              isActive={alignment === current}
              onClick={() => choose(alignment)}
            />
          </Tooltip>
        )
      })}
    </div>
  )
})

/** Where the picture lies in a frame that it doesn't fill exactly. */
export const ContentFillAlignmentSelect = followsDesign(function ContentFillAlignmentSelect({
  engine,
  block,
  inBar = false,
  isDisabled = false,
}: SelectProps) {
  const t = useTranslate()
  // The fallback is for display only and writes nothing to the engine. With an unlisted pair the
  // button shows the centred icon and label, while the grid marks no button as active.
  const { icon, key } = currentAlignment(engine, block) ?? centred
  const label = t(`property.crop.contentFillAlignment.${key}`)
  const tooltip = t('property.crop.contentFillAlignment.description')
  return (
    <Popover noContentPadding>
      {(trigger, { isOpen }) => (
        <Tooltip label={tooltip} paused={isOpen}>
          <Button
            {...trigger}
            name="contentFillAlignmentSelect"
            aria-label={joinLabels(label, tooltip)}
            icon={icon}
            variant={inBar ? 'plain' : 'regular'}
            isDisabled={isDisabled}
            trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
          >
            {label}
          </Button>
        </Tooltip>
      )}
      {({ closePopover }) => (
        <Menu.Container className={styles.menu}>
          <ContentFillAlignmentGrid block={block} onAfterSelect={closePopover} />
        </Menu.Container>
      )}
    </Popover>
  )
})

/**
 * Takes `engine` out of the props for its own check and passes on the rest, since `followsDesign`
 * hands the select an engine of its own.
 */
export const ContentFillAlignmentControl = followsDesign(function ContentFillAlignmentControl({
  engine,
  ...select
}: SelectProps) {
  const trelvo = useEditorSDK()
  const t = useTranslate()
  // Stays below the hooks, because React needs the same hooks to run on every draw, also when
  // nothing is shown.
  if (!isContentFillAlignmentAvailable(trelvo, engine, select.block)) return null
  if (select.inBar) return <ContentFillAlignmentSelect {...select} />
  return (
    <SectionRow>
      <GenericLabel isDisabled={select.isDisabled}>{t('property.crop.contentFillAlignment')}</GenericLabel>
      <ContentFillAlignmentSelect {...select} />
    </SectionRow>
  )
})
