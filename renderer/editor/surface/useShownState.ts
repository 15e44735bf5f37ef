/*
 * Splits a design's properties over separate effects, so that a change of one doesn't repeat the
 * work for the others. Order and holding go to `hosted`, as does the scene once there is an
 * editor, and the rest goes to `editor`. Since `editor` is among the dependencies of its effects,
 * a new one is given all the current values.
 */
import { type RefObject, useEffect } from 'react'
import type { EditorSurfaceProps } from '../EditorSurface'
import { renameDesign } from '../revisions/designTitle'
import type { CanvasEditor } from './CanvasEditor'
import { warnOfView } from './CanvasView'
import type { HostedEditor } from './HostedEditor'

/** Hands what the window knows of a design on to its editor, each thing when it changes. */
export function useShownState(
  editor: CanvasEditor | null,
  hosted: RefObject<HostedEditor | null>,
  properties: EditorSurfaceProps,
): void {
  const { scene, archiveUrl, title, theme = 'light', visible = true, viewedAt } = properties
  const { held = false, readOnly = false, covered = false, firstPageOnly = false, showOutsidePage = false } = properties

  useEffect(() => hosted.current?.reorder(visible, viewedAt), [hosted, visible, viewedAt])
  useEffect(() => hosted.current?.hold(held), [hosted, held])
  useEffect(() => {
    if (editor) hosted.current?.show({ scene, archiveUrl })
  }, [editor, hosted, scene, archiveUrl])
  useEffect(() => {
    // An empty title is passed over, so it doesn't wipe the name that the design has.
    if (editor && title) renameDesign(editor.engine, title)
  }, [editor, title])
  useEffect(() => editor?.setTheme(theme), [editor, theme])
  useEffect(() => {
    editor?.engine.shortcuts.setEnabled(!readOnly)
    if (readOnly) editor?.release()
  }, [editor, readOnly])
  useEffect(() => editor?.view.cover(covered), [editor, covered])
  useEffect(() => {
    editor?.showPages({ firstPageOnly, outsidePage: showOutsidePage })
  }, [editor, firstPageOnly, showOutsidePage])
  useEffect(() => (editor && visible ? afterTwoFrames(() => editor.view.fit()) : undefined), [editor, visible])
}

/** By then an element that has come into sight has its size. */
function afterTwoFrames(action: () => Promise<void>): () => void {
  // `frame` is overwritten by the second request, so the cleanup cancels whichever of the two is
  // still pending.
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(() => {
      action().catch(warnOfView)
    })
  })
  return () => cancelAnimationFrame(frame)
}
