/*
 * Draws the tabs for the in, loop and out animation of the selected block. The open tab belongs to
 * the caller, who passes value and receives each change through setValue; which tabs are marked is
 * read from the engine on render.
 */
import { Tabs } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { Panel } from '../../panel'
import { followsDesign } from '../family'

/**
 * Each id serves as tab value and as the end of a translation key. The read entry names the block
 * API getter for that moment, and "as const" keeps the names literal so that api[read] is
 * type-checked.
 */
export const animationGroups = [
  { id: 'in', icon: '@zelvan/InAnimation', read: 'getInAnimation' },
  { id: 'loop', icon: '@zelvan/LoopAnimation', read: 'getLoopAnimation' },
  { id: 'out', icon: '@zelvan/OutAnimation', read: 'getOutAnimation' },
] as const

export type AnimationGroup = (typeof animationGroups)[number]['id']

interface AnimationGroupTabsProps {
  readonly label: string
  readonly value: AnimationGroup
  readonly setValue: (group: AnimationGroup) => void
}

/** Leads through the three moments of a block's animation, and marks those that have one. */
export const AnimationGroupTabs = followsDesign<AnimationGroupTabsProps>(function AnimationGroupTabs({
  engine: { block: api },
  label,
  value,
  setValue,
}) {
  const t = useTranslate()
  // The marks follow the first selected block alone, and with no selection no tab is marked.
  // Support for animation is tested before the getter is called, so the getter is not run on
  // blocks that cannot be animated.
  const [block] = api.findAllSelected()
  return (
    <Panel.Tabbar>
      <Tabs value={value} onValueChange={(group) => setValue(group as AnimationGroup)}>
        <Tabs.List aria-label={label} data-cy="animation-group-tabs">
          {animationGroups.map(({ id, icon, read }) => (
            <Tabs.Tab
              key={id}
              value={id}
              icon={icon}
              data-cy={`animation-group-${id}`}
              isActive={block !== undefined && api.supportsAnimation(block) && api.isValid(api[read](block))}
            >
              {t(`libraries.zv.zelvan.animations.${id}`)}
            </Tabs.Tab>
          ))}
        </Tabs.List>
      </Tabs>
    </Panel.Tabbar>
  )
})
