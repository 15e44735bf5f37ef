/*
 * Draws a status as a dot coloured through the class of its kind, with the label as both spoken
 * name and tooltip; no status draws nothing.
 */
import type { JobStatus } from 'renderer/rules'
import './marks.css'

export function JobStatusDot({ status }: { readonly status: JobStatus | null | undefined }) {
  if (!status) return null
  const { kind, label } = status
  return <span className={`job-dot job-dot-${kind}`} role="img" aria-label={label} title={label} />
}
