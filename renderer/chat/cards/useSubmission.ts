import { useRef, useState } from 'react'

interface Submission {
  readonly sending: boolean
  /** Why the last one was refused. */
  readonly error: string | null
  /** Does nothing while another one is under way. Answers whether it went through. */
  readonly submit: (send: () => Promise<unknown>) => Promise<boolean>
}

/** Sends a card's answers, one submission at a time, and keeps the sentence of a refusal for the card to show. */
export function useSubmission(fallbackMessage: string): Submission {
  const [sending, setSending] = useState(false)
  const [error, setError] = useState<string | null>(null)
  const underWay = useRef(false)

  const submit = async (send: () => Promise<unknown>) => {
    if (underWay.current) return false
    underWay.current = true
    setSending(true)
    setError(null)
    try {
      await send()
      return true
    } catch (refusal) {
      setError(refusal instanceof Error ? refusal.message : fallbackMessage)
      return false
    } finally {
      underWay.current = false
      setSending(false)
    }
  }
  return { sending, error, submit }
}
