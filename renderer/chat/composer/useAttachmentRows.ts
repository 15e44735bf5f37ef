import { messageOf } from 'basics/words'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { type AttachmentRow, hostMissingMessage, invoke } from 'renderer/bridge'

export type AttachmentRows = readonly AttachmentRow[]

const noRows: AttachmentRows = []

/** The files that the host holds for a design's next message, and why the last thing asked of it was refused. */
export function useAttachmentRows(id: string, busy: boolean) {
  const [rows, setRows] = useState(noRows)
  const [error, setError] = useState<string | null>(null)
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

  /** Shows the rows that `ask` comes to, or else tells its refusal. Answers whether it was answered. */
  const show = async (ask: () => Promise<AttachmentRows | undefined>, tell = report): Promise<boolean> => {
    const turn = ++asked.current
    try {
      const answer = await ask()
      if (answer && isShown() && turn >= answered.current) {
        answered.current = turn
        setRows(answer.filter((row) => !beingSent.current.includes(row.id)))
      }
      return true
    } catch (refusal) {
      tell(refusal)
      return false
    }
  }
  // That the host is away is told where the person wanted something of it.
  const load = () =>
    show(
      () => invoke('attachments', { id }),
      (refusal) => messageOf(refusal) !== hostMissingMessage && report(refusal),
    )
  const loadNow = useEffectEvent(() => void load())

  useEffect(() => {
    if (shownId.current !== id) {
      shownId.current = id
      setRows(noRows)
      setError(null)
    }
    loadNow()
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

  return {
    rows,
    error,
    clearError: () => setError(null),
    report,
    show,
    /** The rows leave at once; what the host still holds afterwards comes back. */
    send: async (deliver: (sent: AttachmentRows) => Promise<unknown>) => {
      beingSent.current = rows.map((row) => row.id)
      setRows(noRows)
      await deliver(rows).catch(report)
      beingSent.current = []
      // Only the host knows whether they went out: while it is away they stay with the message.
      if (!(await load()) && isShown()) setRows(rows)
    },
  }
}
