/*
 * Lays a drop target over a container while something it supports is dragged, and hands on what is
 * dropped. `useDraggedTypes` decides when the layer comes and goes, and the upload hooks tell
 * whether files can be taken at all. A drop goes one way only: with any files in it to the upload,
 * otherwise to `onOtherDrop`.
 */
import { classNames } from 'basics/react'
import { AnimatePresence, motion } from 'motion/react'
import { type DragEvent, type RefObject, useState } from 'react'
import styles from './DropLayer.module.css'
import { useDraggedTypes } from './useDraggedTypes'
import { useDroppedFilesUpload } from './useDroppedFilesUpload'
import { useUploadableSources } from './useUploadableSources'
import { useUploadAction } from './useUploadHandler'

interface DropLayerProps {
  readonly container: Element | null
  /** Where drags are noticed; the container without it. */
  readonly listenOn?: Element | RefObject<Element | null> | null
  readonly className?: string
  readonly 'data-cy'?: string
  readonly supportedTypes?: readonly string[]
  /** Takes what is no file. */
  readonly onOtherDrop?: (data: DataTransfer) => void
}

const filesOnly = ['Files']

/** Covers its container while something is dragged over the editor that can be dropped there. */
export function DropLayer({
  container,
  listenOn,
  className,
  'data-cy': dataCy,
  supportedTypes = filesOnly,
  onOtherDrop,
}: DropLayerProps) {
  const types = useDraggedTypes(listenOn ?? container)
  const [isOver, setOver] = useState(false)
  const { action } = useUploadAction()
  const { hasUploadableEntries } = useUploadableSources()
  const uploadFiles = useDroppedFilesUpload()

  const takesFiles = action !== undefined && hasUploadableEntries
  // Files also need somewhere to go. Without an upload action a drag of a supported type such as
  // 'text/plain' still shows the layer, but one that has 'Files' among its types doesn't.
  const isShown = types.some((type) => supportedTypes.includes(type)) && (takesFiles || !types.includes('Files'))

  const drop = (event: DragEvent) => {
    event.preventDefault()
    // No dragleave follows a drop, and this state outlives the layer, which would otherwise look
    // hovered over when it is next shown.
    setOver(false)
    const files = [...event.dataTransfer.files]
    if (files.length > 0) uploadFiles(files)
    else onOtherDrop?.(event.dataTransfer)
  }
  return (
    <AnimatePresence>
      {isShown && (
        <motion.div
          initial={{ opacity: 0 }}
          animate={{ opacity: 1 }}
          exit={{ opacity: 0 }}
          transition={{ duration: 0.15 }}
          data-cy={dataCy}
          className={classNames(styles.block, className, styles.isDragging, isOver && styles.dragOver)}
          onDragEnter={() => setOver(true)}
          onDragLeave={() => setOver(false)}
          onDragOver={(event) => event.preventDefault()}
          onDrop={drop}
        />
      )}
    </AnimatePresence>
  )
}
