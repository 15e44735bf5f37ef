import { setupFactsOf } from 'configurations'
import type { Design, DesignMode, Review, Snapshot } from 'renderer/bridge'
import { countLabel } from '../wording/counts'
import { hasJob } from './agentHold'

/** Which review the workspace can show now: a first page needs its page on the canvas. */
export function reviewKind(review: Review | null | undefined, sceneShown: boolean): Review['kind'] | undefined {
  if (review?.kind === 'images') return 'images'
  return review?.kind === 'first_page' && sceneShown ? 'first_page' : undefined
}

export function reviewStatusText(review: Review | null | undefined): string | undefined {
  if (review?.kind === 'images') return `${countLabel(review.items.length, 'image')} ready for your review`
  return review?.kind === 'first_page' ? 'First page ready — edit it or ask for changes, then approve' : undefined
}

export function reviewPlaceholder(review: Review | null | undefined): string | undefined {
  if (!review) return undefined
  return review.kind === 'images' ? 'Ask for changes to the images…' : 'Ask for changes to the first page…'
}

/** Going automatic during a review approves it, so the person's edits have to be stored before. */
export const modeSwitchSavesFirst = (design: Pick<Design, 'review'>, mode: DesignMode, submitting = false): boolean =>
  mode === 'auto' && !!design.review && !submitting

/** The agent has made, or makes, the one page on which the others will be based. */
export const isFirstPageOnly = (design: Design, snapshot: Snapshot): boolean =>
  design.designMode === 'manual' &&
  !!design.multiPage &&
  !design.approvals?.first_page &&
  !!setupFactsOf(design.config)?.buildsOnFirstPage &&
  (!!design.review || hasJob(snapshot, design.id))
