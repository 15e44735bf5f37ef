/*
 * Words the progress of a style for two places: the line under its name and the title shown while
 * there is nothing to see yet. Both prefer the reported activity to a text derived from parts or
 * sources.
 */
import type { StyleProgress, StyleSource, StyleSummary } from 'renderer/bridge'
import { styleStatusLabel } from 'renderer/rules'
import { styleSections } from '../../document'
import { isExtracting } from '../phase'

/** The line under a style's name. */
export function headerLine(summary: StyleSummary, progress: StyleProgress, usage: string | null): string {
  // Null or empty usage adds nothing, nor does usage during extraction.
  const used = usage && !isExtracting(progress) ? ` · ${usage}` : ''
  if (summary.pack) return `From the pack ${summary.pack} · read-only${used}`
  if (!isExtracting(progress)) return styleStatusLabel(summary) + used
  return progress.activity ? `${progress.activity}…` : partsLine(progress)
}

/**
 * A part titled T reads "✓ T" when found, "T…" while being read and plain "T" before that.
 */
const partsLine = ({ parts }: StyleProgress) =>
  styleSections
    .filter(({ id }) => id !== 'more')
    .map(({ id, title }) => {
      if (parts?.[id] === 'found') return `✓ ${title}`
      return parts?.[id] === 'reading' ? `${title}…` : title
    })
    .join(' · ')

/**
 * Matches only at the end and in either case: "Mark.JPEG" is a picture, "mark.png.pdf" isn't.
 */
const pictureFile = /\.(?:png|jpe?g|webp|gif|avif|svg)$/i

/** What the agent is doing while there is nothing of the style to see. */
export function openingTitle({ extracting, activity, sources }: StyleProgress, waiting: boolean): string {
  if (waiting && !extracting) return 'Waiting for your answer…'
  if (activity) return `${activity}…`
  const source = sources?.find(({ reading }) => reading)
  return source ? sourceTitle(source) : 'Getting to know your style…'
}

function sourceTitle({ id, kind, label, generated }: StyleSource): string {
  if (kind === 'site') return `Reading ${label}…`
  if (kind === 'folder') return 'Reading your folder…'
  if (generated) return 'Reviewing the generated image…'
  return pictureFile.test(id) || pictureFile.test(label) ? 'Reviewing the image…' : 'Reading the document…'
}
