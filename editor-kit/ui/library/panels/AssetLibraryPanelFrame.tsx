/*
 * Wraps library content in a panel with a header and an area that takes dropped files. The
 * caller's render function receives the panel's state, and what it returns is placed inside
 * `FileDropArea`. Both the highlight and the acceptance of a drag depend on whether an upload
 * action exists.
 */
import { classNames } from 'basics/react'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { Panel, type PanelProps, useDraggedTypes, useDroppedFilesUpload, useUploadAction } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type ReactNode, useState } from 'react'
import { holdSecondPress } from './holdSecondPress'
import styles from './LibraryPanel.module.css'
import { uploadUse } from './useAssetUpload'

interface AssetLibraryPanelFrameProps extends Omit<PanelProps, 'id' | 'children' | 'title'> {
  readonly panelId: string
  readonly group: string
  readonly title?: string
  /**
   * Narrows the panel's children to the function form, since the frame calls them with the state
   * itself.
   */
  readonly children: Extract<PanelProps['children'], (...given: never) => unknown>
}

/** The frame of panels that show the library. Files that are dropped there are uploaded. */
export function AssetLibraryPanelFrame({ panelId, title, children, ...panel }: AssetLibraryPanelFrameProps) {
  const t = useTranslate()
  return (
    <Panel data-cy="asset-library-panel" {...panel} id={panelId}>
      {(state) => (
        <>
          <Panel.Header>
            <Panel.Title>{title ?? t('component.library')}</Panel.Title>
          </Panel.Header>
          <FileDropArea panelId={panelId}>{children(state)}</FileDropArea>
        </>
      )}
    </Panel>
  )
}

function FileDropArea({ panelId, children }: { readonly panelId: string; readonly children: ReactNode }) {
  const { element: canvas } = useEngineFacade().engine
  // Kept in state and not in a ref: once the element is mounted, a new render passes it to
  // `useDraggedTypes`.
  const [area, setArea] = useState<HTMLElement | null>(null)
  const isOver = useDraggedTypes(area).includes('Files')
  const canUpload = useUploadAction().action !== undefined
  const uploadFiles = useDroppedFilesUpload(uploadUse(panelId))
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the library has a button that does the same.
    <div
      ref={setArea}
      className={classNames(styles.panelContent, isOver && canUpload && styles.takesFiles)}
      onPointerUp={({ nativeEvent }) => {
        // Only for the mouse, and only once the engine has a canvas element; touch and pen are
        // left alone.
        if (canvas && nativeEvent.pointerType === 'mouse') holdSecondPress(canvas, nativeEvent)
      }}
      onDragOver={(event) => {
        // Browsers refuse a drop unless the dragover is cancelled. Doing so only for files leaves
        // other drags, such as text, as they are.
        if (canUpload && event.dataTransfer.types.includes('Files')) event.preventDefault()
      }}
      onDrop={(event) => {
        const files = [...event.dataTransfer.files]
        // Something other than files was dropped, so the event keeps its default behaviour.
        if (files.length === 0) return
        // Otherwise the browser may open the dropped file in place of the editor.
        event.preventDefault()
        uploadFiles(files)
      }}
    >
      {children}
    </div>
  )
}
