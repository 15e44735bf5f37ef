import { messageOf } from 'basics/words'
import { useEffect, useEffectEvent, useState } from 'react'
import type { PackPlan, PackRequest } from 'renderer/bridge'

/** The person may still be typing. */
const planningDelay = 200

/** What the host says would go into the pack: nothing while it is being worked out, an error until it works again. */
export function usePackPlan(
  request: PackRequest,
  askForPlan: (request: PackRequest) => Promise<PackPlan>,
): { readonly plan: PackPlan | null; readonly error: string } {
  const [plan, setPlan] = useState<PackPlan | null>(null)
  const [error, setError] = useState('')
  const ask = useEffectEvent(() => askForPlan(request))
  // The title and the licence change nothing of what goes in, nor does whether there is a licence.
  const content = JSON.stringify({ ...request, title: undefined, license: undefined })
  useEffect(() => {
    let isCurrent = true
    const work = async () => {
      try {
        const answer = await ask()
        if (!isCurrent) return
        setPlan(answer)
        setError('')
      } catch (failure) {
        if (isCurrent) setError(plainMessage(failure))
      }
    }
    const timer = setTimeout(work, planningDelay)
    return () => {
      isCurrent = false
      clearTimeout(timer)
      setPlan(null)
    }
  }, [content])
  return { plan, error }
}

/** Some failures arrive with the name of their class. */
export const plainMessage = (failure: unknown): string => messageOf(failure).replace(/^Error: /, '')
