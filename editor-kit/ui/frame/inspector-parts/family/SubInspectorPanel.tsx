import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Panel, usePanelFloating, usePanelGroup, usePanelOpen, usePanelPosition } from '../../panel'

export const inspectorPanelId = '//zv.zelvan.panel/inspector'

export interface SubInspectorPanelProps {
  readonly id: `${typeof inspectorPanelId}/${string}`
  /** Null for a panel that may be open beside another. */
  readonly group?: string | null
  readonly 'data-cy': string
  readonly children?: ReactNode
}

const groupOf = (group: string | null = 'subInspector') => group ?? undefined

/** A panel of one topic. It stands where the block inspector stands. */
export const SubInspectorPanel = observer(function SubInspectorPanel({ group, ...panel }: SubInspectorPanelProps) {
  return (
    <Panel
      {...panel}
      group={groupOf(group)}
      floating={usePanelFloating(inspectorPanelId)}
      panelPosition={usePanelPosition(inspectorPanelId)}
    />
  )
})

/** What stands around a panel, there while the panel is open: of the many topics each selection concerns that one alone. */
export const WhileOpen = observer(function WhileOpen({ id, group, children }: Omit<SubInspectorPanelProps, 'data-cy'>) {
  usePanelGroup(id, groupOf(group))
  const [isOpen] = usePanelOpen(id)
  return isOpen && children
})
