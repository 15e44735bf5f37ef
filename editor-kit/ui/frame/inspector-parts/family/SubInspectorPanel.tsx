import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Panel, usePanelFloating, usePanelPosition } from '../../panel'

export const inspectorPanelId = '//zv.zelvan.panel/inspector'

export interface SubInspectorPanelProps {
  readonly id: `${typeof inspectorPanelId}/${string}`
  /** Null for a panel that may be open beside another. */
  readonly group?: string | null
  readonly 'data-cy': string
  readonly children?: ReactNode
}

/** A panel of one topic. It stands where the block inspector stands. */
export const SubInspectorPanel = observer(function SubInspectorPanel({
  group = 'subInspector',
  ...panel
}: SubInspectorPanelProps) {
  return (
    <Panel
      {...panel}
      group={group ?? undefined}
      floating={usePanelFloating(inspectorPanelId)}
      panelPosition={usePanelPosition(inspectorPanelId)}
    />
  )
})
