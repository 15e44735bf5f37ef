/*
 * Turns the token counts, request count and times of a message into plain text of up to four
 * lines. Each number passes through `part`, which gives an empty string for a missing or
 * non-finite value. Empty parts fall out first, then the lines left without parts, so a label such
 * as "Input: " never stands alone.
 */
import type { MessageProgress } from 'renderer/bridge'
import { compactCount, countLabel, isFiniteNumber, shortDuration } from 'renderer/rules'

type Count = number | null | undefined

const part = (value: Count, write: (value: number) => string): string => (isFiniteNumber(value) ? write(value) : '')
/**
 * The trim is for a count with an empty unit, as on the output line, which would otherwise end in
 * a space.
 */
const counted = (value: Count, unit: string): string => part(value, (count) => `${compactCount(count)} ${unit}`.trim())
const lasted = (value: Count, where: string): string => part(value, (time) => `${shortDuration(time)} ${where}`)

/** What a turn used, a line for each of its sides; nothing when nothing is known. */
export function turnUsageText({ tokens, usage }: MessageProgress): string | undefined {
  // `usage` may be missing while `tokens` is known; the first line can then still be written.
  const { requests, input, cachedInput, output, modelMs, toolMs } = usage ?? {}
  const lines: readonly (readonly [label: string, parts: readonly string[]])[] = [
    ['', [counted(tokens, 'tokens'), part(requests, (count) => countLabel(count, 'request'))]],
    ['Input: ', [counted(input, 'fresh'), counted(cachedInput, 'cached')]],
    ['Output: ', [counted(output, '')]],
    ['Time: ', [lasted(modelMs, 'model'), lasted(toolMs, 'tools')]],
  ]
  // With only `cachedInput` known the result is the one "Input: " line, without a " · ". Joining
  // no lines gives an empty string, which becomes undefined.
  return (
    lines
      .map(([label, parts]) => ({ label, text: parts.filter(Boolean).join(' · ') }))
      .filter(({ text }) => text)
      .map(({ label, text }) => label + text)
      .join('\n') || undefined
  )
}
