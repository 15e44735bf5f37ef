/*
 * Shows the notifications in one of two places: over a corner of the canvas, or in a shadow root
 * within an element of the host's. Over the canvas, a ref callback measures them while a panel
 * covers it, and publishes the room they need as a CSS variable on the viewport. At the host's,
 * `useRoom` first builds the shadow root with copies of the editor's styles, and a portal then
 * renders into it, so React context still reaches the notices.
 */
import { lendFocus } from 'basics/react'
import { OverlayPortal, Portal, ThemeProvider } from 'editor-kit/ui/design-system'
import { useEditorContainer } from 'editor-kit/ui/editor-context'
import { Notifications, useEditorScale, useFocusActions } from 'editor-kit/ui/frame'
import { useConfigurationStore, useUserInterfaceStore } from 'editor-kit/ui/stores'
import { observer } from 'mobx-react-lite'
import { type CSSProperties, useEffect, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { IconSets } from '../IconSets'
import styles from './Editor.module.css'

/** The notices stand where the host wants them, or else over a corner of the canvas. */
export const NoticesPlace = observer(function NoticesPlace() {
  const { notices } = useUserInterfaceStore()
  return notices.place ? <PlaceOfHost element={notices.place} /> : <CanvasCorner />
})

const CanvasCorner = observer(function CanvasCorner() {
  const { isCanvasBehindPanel, panelReachLeft, panelReachRight } = useUserInterfaceStore()
  // The ref turns from a function to undefined when the canvas is uncovered, so React runs its
  // cleanup and the reserved room is given back. The function itself is the same with each render,
  // so rendering alone doesn't restart the measuring.
  return (
    <div
      ref={isCanvasBehindPanel ? takeRoomOfPanels : undefined}
      className={styles.notifications}
      style={{ '--beside-left': `${panelReachLeft}px`, '--beside': `${panelReachRight}px` } as CSSProperties}
    >
      <Notifications />
    </div>
  )
})

/** A panel that covers the canvas ends above the notices, so that these lie over none of its controls. */
function takeRoomOfPanels(notices: HTMLElement | null) {
  const viewport = notices?.closest<HTMLElement>(`.${styles.canvasViewport}`)
  if (!notices || !viewport) return undefined
  const { style } = viewport
  // An observer also reports once when it starts to observe, which sets the first value.
  const sizes = new ResizeObserver(() => {
    const { offsetTop, offsetHeight, offsetParent } = notices
    // Nothing has a place while the editor is hidden.
    if (!offsetParent) return
    const margin = offsetParent.clientHeight - offsetTop - offsetHeight
    // The gap below the notices is kept above them too: in a parent 600 high, notices at 520 with
    // a height of 60 leave a margin of 20 and ask for 100px. Without any height the value is 0px,
    // with no margins.
    style.setProperty('--ozm_internal-notices', `${offsetHeight && offsetHeight + 2 * margin}px`)
  })
  sizes.observe(notices)
  return () => {
    sizes.disconnect()
    style.removeProperty('--ozm_internal-notices')
  }
}

/** Outside of the editor, and with all that its parts rely on there: styles, theme, icons, and a layer for their tooltips. */
function PlaceOfHost({ element }: { readonly element: HTMLElement }) {
  const room = useRoom(element)
  // The first render has no room yet and shows nothing; the layout effect then sets it, and React
  // renders again before the browser paints.
  return room && createPortal(<Furnished room={room} />, room)
}

const Furnished = observer(function Furnished({ room }: { readonly room: HTMLElement }) {
  const { theme, locale } = useConfigurationStore()
  const { focusSelectedElementOrDocument } = useFocusActions()
  useEffect(() => lendFocus(room, focusSelectedElementOrDocument), [room, focusSelectedElementOrDocument])
  // The room lies within a shadow root, so `getRootNode` gives that root, and its host is the
  // element that `useRoom` made.
  return (
    <ThemeProvider
      theme={theme}
      scale={useEditorScale()}
      contextContainer={room}
      renderTarget={(room.getRootNode() as ShadowRoot).host as HTMLElement}
    >
      <Portal.Provider>
        <OverlayPortal.Container>
          <IconSets />
          <div lang={locale}>
            <Notifications />
          </div>
        </OverlayPortal.Container>
      </Portal.Provider>
    </ThemeProvider>
  )
})

function useRoom(element: HTMLElement): HTMLElement | undefined {
  const editor = useEditorContainer()
  const [room, setRoom] = useState<HTMLElement>()
  useLayoutEffect(() => {
    const host = document.createElement('div')
    host.className = 'ozm-public'
    const root = host.attachShadow({ mode: 'open' })
    const around = editor.getRootNode() as Document | ShadowRoot
    // Outer styles don't reach into a shadow root, so it gets copies of the sheets that stand
    // around the editor when the effect runs.
    for (const sheet of around.querySelectorAll('link[rel="stylesheet"], style')) root.append(sheet.cloneNode(true))
    const inside = root.appendChild(document.createElement('div'))
    element.append(host)
    setRoom(inside)
    // Removing the host takes the shadow root with it; another element or editor gets a new one.
    return () => host.remove()
  }, [element, editor])
  return room
}
