/*
 * Puts a lock around the attachment rows of useAttachmentRows. Adding, removing and changing the
 * intent go through change, which refuses while the agent is busy, then through the lock, then to
 * show, which displays the host's answer. Sending takes the same lock but skips the busy check,
 * which is left to the caller.
 */
import { useRef, useState } from 'react'
import { type AttachmentIntent, type AttachmentPick, invoke } from 'renderer/bridge'
import { atRiskUntil } from 'renderer/interface'
import { attachFailureMessage } from 'renderer/rules'
import { attachPicked } from '../attachments/attachPicked'
import { classifyDroppedFiles } from '../attachments/fileDrops'
import { type AttachmentRows, useAttachmentRows } from './useAttachmentRows'

/**
 * The files that go with a design's next message. They are the host's: each change is asked of it and its answer is shown.
 * One thing at a time, sending included; whatever is asked for meanwhile is left undone.
 */
export function useComposerAttachments(id: string, busy: boolean) {
  const { rows, error, clearError, report, show, send } = useAttachmentRows(id, busy)
  // Drives the drawing alone. The lock itself is the ref below, because state would still read
  // false for a second call made before the next draw.
  const [working, setWorking] = useState(false)
  const underWay = useRef(false)

  const alone = async (operation: () => Promise<unknown>) => {
    // A second call is dropped, not queued: of two quick Enters, one sends.
    if (underWay.current) return
    underWay.current = true
    setWorking(true)
    // An old refusal goes away as soon as something new is tried, whatever comes of it.
    clearError()
    try {
      await operation()
    } finally {
      // In finally, so that an operation that throws does not leave the attachments locked for
      // good.
      underWay.current = false
      setWorking(false)
    }
  }
  // An answer of undefined leaves the shown rows as they are.
  const change = (ask: () => Promise<AttachmentRows | undefined>) => {
    if (!busy) void alone(() => show(ask))
  }
  const attach = (choose: () => Promise<readonly AttachmentPick[]>) =>
    change(async () => {
      // Choosing and attaching form one promise, so atRiskUntil spans both and not just the second
      // step.
      const attached = choose().then((picks) => attachPicked(id, picks))
      const { rows, failed } = await atRiskUntil(attached)
      // Some files may fail while others are attached, so the failures are reported and the rows
      // still returned. Showing the rows does not clear that error.
      if (failed.length > 0) report(attachFailureMessage(failed))
      return rows
    })

  return {
    rows,
    error,
    working,
    remove: (attachmentId: string) => change(() => invoke('attachments', { id, operation: 'remove', attachmentId })),
    setIntent: (attachmentId: string, intent: AttachmentIntent) =>
      change(() => invoke('attachments', { id, operation: 'intent', attachmentId, intent })),
    addFolder: () => change(() => atRiskUntil(invoke('attachments', { id, operation: 'addFolder' }))),
    chooseFiles: () => attach(() => invoke('attachments', { operation: 'choose' })),
    drop: (files: readonly File[]) => attach(() => classifyDroppedFiles(files)),
    send: (deliver: (sent: AttachmentRows) => Promise<unknown>) => alone(() => send(deliver)),
  }
}
