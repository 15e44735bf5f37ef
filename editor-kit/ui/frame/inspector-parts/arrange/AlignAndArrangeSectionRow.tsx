/*
 * Lays out one inspector row with two groups of icon buttons for aligning and a menu at the end.
 * It works out once whether the selection can be aligned and passes that to the buttons, while the
 * menu judges the selection for itself.
 */
import { SectionRow, SegmentedGroup } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign } from '../family'
import { AlignAndArrangeDropdown } from './AlignAndArrangeDropdown'
import { AlignButton } from './AlignButton'

/**
 * Horizontal alignment first, then vertical. The first name of each group is also its React key,
 * so it has to differ between groups.
 */
const groups = [
  ['align.left', 'align.horizontalCenter', 'align.right'],
  ['align.top', 'align.verticalCenter', 'align.bottom'],
] as const

/** The row that aligns the selection, with the rest of the placing in a menu at its end. */
export const AlignAndArrangeSectionRow = followsDesign(function AlignAndArrangeSectionRow({ engine: { block: api } }) {
  const { feature } = useEditorSDK()
  const selected = api.findAllSelected()
  const [first] = selected
  // An empty selection, a first block that may not be moved or a selection that cannot be aligned
  // disables the buttons but keeps them in the row. The test for undefined comes first, since the
  // scope check needs a block.
  const isDisabled = first === undefined || !api.isAllowedByScope(first, 'layer/move') || !api.isAlignable(selected)
  return (
    <SectionRow>
      {feature.isEnabled('zv.zelvan.position.align') &&
        groups.map((names) => (
          <SegmentedGroup key={names[0]} equalWidth>
            {names.map((name) => (
              <AlignButton key={name} name={name} isDisabled={isDisabled} iconOnly />
            ))}
          </SegmentedGroup>
        ))}
      <SegmentedGroup>
        <AlignAndArrangeDropdown hideAlignSection iconOnly />
      </SegmentedGroup>
    </SectionRow>
  )
})
