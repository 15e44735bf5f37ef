/*
 * Asks the host once for its analytics counts and shows them in one row, or nothing at all until
 * an answer has come.
 */
import { useEffect, useState } from 'react'
import { type AnalyticsStatus, invoke } from 'renderer/bridge'
import { Row } from '../parts/SettingsParts'

export type LoadAnalyticsStatus = () => Promise<AnalyticsStatus>

/**
 * Defined outside the component to stay the same function, as the effect loads again whenever
 * `load` changes.
 */
const loadAnalyticsStatus: LoadAnalyticsStatus = () => invoke('analyticsStatus')

/** What the host has done with the usage events so far. Nobody misses it when the host can't say. */
export function AnalyticsStatusRow({ load = loadAnalyticsStatus }: { readonly load?: LoadAnalyticsStatus }) {
  const [status, setStatus] = useState<AnalyticsStatus>()
  useEffect(() => {
    // Keeps a late answer from being stored after unmounting or a change of `load`.
    let isShown = true
    // Calling `load` inside `then` turns even a synchronous throw into a rejection, which is
    // swallowed below.
    Promise.resolve()
      .then(load)
      .then(
        (answer) => isShown && setStatus(answer),
        () => {},
      )
    return () => {
      isShown = false
    }
  }, [load])
  if (!status) return null
  const { consent, keyed, sent, dropped, failed } = status
  const facts = [
    consent ?? 'no answer',
    `key compiled in: ${keyed ? 'yes' : 'no'}`,
    `sent ${sent}`,
    `dropped ${dropped}`,
    `failed ${failed}`,
  ]
  return <Row title="Analytics" description={facts.join(' · ')} />
}
