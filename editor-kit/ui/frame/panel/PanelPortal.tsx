import { classNames } from 'basics/react'
import { Portal, useContainerSize } from 'editor-kit/ui/design-system'
import { type PanelPosition, useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import styles from './PanelPortal.module.css'
import { usePanelReach } from './usePanelReach'
import { usePanelGroup, usePanelOpen } from './usePanelState'

const layers: Readonly<Record<PanelPosition, string>> = {
  left: 'panelLeft',
  right: 'panelRight',
  bottom: 'panelBottom',
}

interface PanelPortalProps {
  readonly id: string
  readonly group?: string
  readonly panelPosition: PanelPosition
  readonly children?: ReactNode | ((state: { isOpen: boolean; setIsOpen: (open: boolean) => void }) => ReactNode)
}

/**
 * Draws a panel at its side of the editor, wherever it was declared, and has it closed when its owner goes. With a hidden interface it
 * comes back.
 */
export const PanelPortal = observer(function PanelPortal({ id, group, panelPosition, children }: PanelPortalProps) {
  const { panels } = useUserInterfaceStore()
  const configuration = useConfigurationStore()
  const [isOpen, setIsOpen] = usePanelOpen(id)
  useEffect(
    () => () => {
      if (panels.isOpen(id) && !configuration.hideUserInterface)
        panels.setPanelState(id, { ...panels.getPanelState(id), open: false })
    },
    [panels, configuration, id],
  )
  usePanelGroup(id, group)
  useLayoutEffect(() => panels.setDrawnPosition(id, panelPosition), [panels, id, panelPosition])
  const content = typeof children === 'function' ? children({ isOpen, setIsOpen }) : children
  if (!content || !layers[panelPosition]) return null
  return <Portal layer={layers[panelPosition]}>{content}</Portal>
})

/** Narrower than this, a panel takes all of the room beside the canvas. */
const roomForBoth = 480

/** The place of all panels of one side. */
export function PanelPortalContainer({ panelPosition }: { readonly panelPosition: PanelPosition }) {
  const { width } = useContainerSize()
  const reach = usePanelReach(panelPosition)
  if (!layers[panelPosition]) return null
  const isSide = panelPosition !== 'bottom'
  return (
    <Portal.Container
      ref={reach}
      layer={layers[panelPosition]}
      className={classNames(
        isSide ? styles.block : styles.bottomPanel,
        isSide && width < roomForBoth && styles.fullWidth,
      )}
    />
  )
}
