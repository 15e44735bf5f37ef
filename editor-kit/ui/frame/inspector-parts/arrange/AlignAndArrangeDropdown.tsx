/*
 * Builds a button with a popover of up to three sections: layer order, alignment and distribution.
 * The dropdown works out from the selection, the block's scope and the enabled features which
 * sections apply, and whether the button can be pressed. Alignment and distribution go through
 * AlignButton, which calls the engine directly, while the layer buttons run named editor actions.
 * Each section reads what it needs for itself, so little is passed down.
 */
import type { BlockId } from 'editor-kit/module'
import { isCaptionBlock } from 'editor-kit/ui/design-rules'
import { Button, InputGrid, Popover, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { useTranslate } from 'editor-kit/ui/translations'
import { useRolePermission } from '../../permissions'
import { followsDesign } from '../family'
import { InspectorSection } from '../InspectorSection'
import { AlignButton } from './AlignButton'
import { type AlignmentName, isTransformLockedInPage } from './alignment'
import { LayerFixingSelect } from './LayerFixingSelect'
import { useStackEdge } from './useStackEdge'

interface AlignAndArrangeDropdownProps {
  readonly hideAlignSection?: boolean
  readonly iconOnly?: boolean
}

/**
 * The order is that of the buttons in the grid.
 */
const alignButtons: readonly AlignmentName[] = [
  'align.top',
  'align.left',
  'align.verticalCenter',
  'align.horizontalCenter',
  'align.bottom',
  'align.right',
]
const distributeButtons: readonly AlignmentName[] = ['distribute.vertically', 'distribute.horizontally']

/**
 * Each entry holds the button name, the action to run, the icon and the edge of the stack it moves
 * towards. Name and action differ: 'arrange.toFront' runs 'selection.bringToFront'. The edge
 * decides when the button is disabled: 'front' for the topmost block, 'back' for the bottommost.
 */
const arrangeButtons = [
  ['arrange.bringForward', 'selection.bringForward', '@zelvan/LayerBringForwardArrow', 'front'],
  ['arrange.sendBackward', 'selection.sendBackward', '@zelvan/LayerSendBackwardArrow', 'back'],
  ['arrange.toFront', 'selection.bringToFront', '@zelvan/LayerBringToFrontArrow', 'front'],
  ['arrange.toBack', 'selection.sendToBack', '@zelvan/LayerSendToBackArrow', 'back'],
] as const

/** A menu that places the selection among the layers, on the page, and its blocks among each other. */
export const AlignAndArrangeDropdown = followsDesign<AlignAndArrangeDropdownProps>(function AlignAndArrangeDropdown({
  engine,
  hideAlignSection = false,
  iconOnly = false,
}) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const api = engine.block
  const selected = api.findAllSelected()
  const [first] = selected
  // With nothing selected, no right to move the layer or the feature off, the button is left out
  // altogether rather than disabled. The scope is asked of the first selected block alone.
  if (first === undefined || !api.isAllowedByScope(first, 'layer/move') || !feature.isEnabled('zv.zelvan.position'))
    return null

  const isSingle = selected.length === 1
  // One block that is not locked in its page is enough; the selection counts as locked when every
  // block is. If this is false the button is disabled, and so the whole menu stays shut.
  const isAlignable = api.isAlignable(selected) && !selected.every((id) => isTransformLockedInPage(engine, id))
  // Layer order is offered for one block at a time and not for captions.
  const showsArrange = isSingle && !isCaptionBlock(engine, first) && feature.isEnabled('zv.zelvan.position.arrange')
  const showsAlign = !hideAlignSection && feature.isEnabled('zv.zelvan.position.align')
  // Distributing evens out the blocks between the outer two, so it takes at least three. The
  // engine is asked last, once the count and the feature allow it.
  const showsDistribute =
    selected.length > 2 && feature.isEnabled('zv.zelvan.position.distribute') && api.isDistributable(selected)
  const label = t('action.position')
  return (
    <Popover placement="bottom" noContentPadding>
      {(trigger, { isOpen }) => (
        <Tooltip label={label} disabled={!iconOnly} paused={isOpen}>
          <Button
            {...trigger}
            name="action.position"
            variant="plain"
            icon="@zelvan/Position"
            centered={iconOnly}
            aria-label={iconOnly ? label : undefined}
            isDisabled={!isAlignable || !(showsArrange || showsAlign || showsDistribute)}
          >
            {!iconOnly && label}
          </Button>
        </Tooltip>
      )}
      {() => (
        <div>
          {showsArrange && <ArrangeSection block={first} />}
          {showsAlign && (
            <InspectorSection headingLevel={3} title={t(isSingle ? 'action.align.toPage' : 'action.align.elements')}>
              <AlignGrid names={alignButtons} isDisabled={!isAlignable} />
            </InspectorSection>
          )}
          {showsDistribute && (
            <InspectorSection headingLevel={3} title={t('action.distribute')}>
              <AlignGrid names={distributeButtons} isDisabled={false} />
            </InspectorSection>
          )}
        </div>
      )}
    </Popover>
  )
})

/**
 * Lays out one AlignButton per name. Both the alignment and the distribution section use it, and
 * isDisabled applies to the whole grid.
 */
const AlignGrid = ({
  names,
  isDisabled,
}: {
  readonly names: readonly AlignmentName[]
  readonly isDisabled: boolean
}) => (
  <InputGrid>
    {names.map((name) => (
      <AlignButton key={name} name={name} isDisabled={isDisabled} />
    ))}
  </InputGrid>
)

/**
 * The layer order of a single block. At an edge the two buttons that lead there are disabled but
 * can still take the focus, so a keyboard user does not lose their place after the last possible
 * step. The role permission is asked inside the prop, yet in each render, which the rules of hooks
 * require.
 */
const ArrangeSection = followsDesign(function ArrangeSection({ block }: { readonly block: BlockId }) {
  const t = useTranslate()
  const { actions } = useEditorSDK()
  const { isTopmost, isBottommost } = useStackEdge(block)
  return (
    <InspectorSection
      headingLevel={3}
      title={t('action.arrange')}
      headingAreaRight={useRolePermission('ui/fixLayers') && <LayerFixingSelect blockId={block} />}
    >
      <InputGrid>
        {arrangeButtons.map(([name, action, icon, edge]) => (
          <Button
            key={name}
            name={name}
            variant="plain"
            icon={icon}
            isDisabledFocusable={edge === 'front' ? isTopmost : isBottommost}
            onClick={() => void actions.run(action)}
          >
            {t(`action.${name}`)}
          </Button>
        ))}
      </InputGrid>
    </InspectorSection>
  )
})
