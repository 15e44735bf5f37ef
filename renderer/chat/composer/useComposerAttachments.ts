import { useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  type AttachmentIntent,
  type AttachmentPick,
  type AttachmentRow,
  hostMissingMessage,
  invoke,
} from 'renderer/bridge'
import { attachFailureMessage, messageOf } from 'renderer/rules'
import { attachPicked } from '../attachments/attachPicked'
import { classifyDroppedFiles } from '../attachments/fileDrops'

type Rows = readonly AttachmentRow[]

const noRows: Rows = []

/**
 * The files that go with a design's next message. They are the host's: each change is asked of it and its answer is shown.
 * One thing at a time, sending included; whatever is asked for meanwhile is left undone.
 */
export function useComposerAttachments(id: string, busy: boolean) {
  const [rows, setRows] = useState(noRows)
  const [error, setError] = useState<string | null>(null)
  const [working, setWorking] = useState(false)
  const underWay = useRef(false)
  const beingSent = useRef<readonly string[]>([])
  const shownId = useRef<string | null>(null)
  // Answers may overtake each other: one that was asked for earlier than the one shown is out of date.
  const asked = useRef(0)
  const answered = useRef(0)

  // The composer may have gone on to another design by the time that an answer comes.
  const isShown = () => shownId.current === id
  const report = (refusal: unknown) => {
    if (isShown()) setError(messageOf(refusal))
  }

  /** Shows the rows that `ask` comes to, or the sentence of its refusal. Answers whether it was answered. */
  const show = async (ask: () => Promise<Rows | undefined>): Promise<boolean> => {
    const turn = ++asked.current
    try {
      const answer = await ask()
      if (answer && isShown() && turn >= answered.current) {
        answered.current = turn
        setRows(answer.filter((row) => !beingSent.current.includes(row.id)))
      }
      return true
    } catch (refusal) {
      report(refusal)
      return false
    }
  }
  const load = () => show(() => invoke('attachments', { id }))

  useEffect(() => {
    if (shownId.current !== id) {
      shownId.current = id
      setRows(noRows)
      setError(null)
    }
    void load()
  }, [id, busy])
  const catchUp = useEffectEvent(() => {
    setError((shown) => (shown === hostMissingMessage ? null : shown))
    void load()
  })
  useEffect(() => {
    // The host is back.
    const listen = () => catchUp()
    window.addEventListener('online', listen)
    return () => window.removeEventListener('online', listen)
  }, [])
  useEffect(
    () => () => {
      shownId.current = null
    },
    [],
  )

  const alone = async (operation: () => Promise<unknown>) => {
    if (underWay.current) return
    underWay.current = true
    setWorking(true)
    setError(null)
    try {
      await operation()
    } finally {
      underWay.current = false
      setWorking(false)
    }
  }
  const change = (ask: () => Promise<Rows | undefined>) => {
    if (!busy) void alone(() => show(ask))
  }
  const attach = (choose: () => Promise<readonly AttachmentPick[]>) =>
    change(async () => {
      const { rows, failed } = await attachPicked(id, await choose())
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
    addFolder: () => change(() => invoke('attachments', { id, operation: 'addFolder' })),
    chooseFiles: () => attach(() => invoke('attachments', { operation: 'choose' })),
    drop: (files: readonly File[]) => attach(() => classifyDroppedFiles(files)),
    /** The rows leave at once; what the host still holds afterwards comes back. */
    send: (deliver: (sent: Rows) => Promise<unknown>) =>
      alone(async () => {
        beingSent.current = rows.map((row) => row.id)
        setRows(noRows)
        await deliver(rows).catch(report)
        beingSent.current = []
        // Only the host knows whether they went out: while it is away they stay with the message.
        if (!(await load()) && isShown()) setRows(rows)
      }),
  }
}
