/*
 * Turns design summaries into what lists show: the latest chats, a line of kind and age, and the
 * facts for sorting and grouping. The kind label feeds both the line and the sort facts. The
 * removal and trash questions are worded here too.
 */
import type { Design, DesignSummary, Time } from 'renderer/bridge'
import { designTime } from '../lists/groupItems'
import { relativeTime } from '../lists/relativeTime'
import type { ListItemFacts } from '../lists/sortItems'
import { openTabs, setupKindLabel } from '../tabs/tabs'

const recentCount = 8

/** The latest chats for the sidebar, and how many others there are. */
export function recentChats(designs: readonly DesignSummary[]): {
  readonly shown: readonly DesignSummary[]
  readonly more: number
} {
  // Sorts a copy, as the list belongs to the caller. A design without any time counts as 0 and
  // comes last.
  const shown = [...designs].sort((a, b) => designTime(b) - designTime(a)).slice(0, recentCount)
  return { shown, more: designs.length - shown.length }
}

/**
 * A brand is a style however many tabs it has, so that is settled before the tabs are counted.
 */
export function designKindLabel(design: DesignSummary): string {
  if (design.kind === 'brand') return 'Style'
  const tabs = openTabs(design).length
  return tabs > 1 ? `${tabs} designs` : setupKindLabel(design)
}

export const designMetaLine = (design: DesignSummary, now?: Time): string =>
  `${designKindLabel(design)} · ${relativeTime(designTime(design), now)}`

export function designSortFields(design: DesignSummary): ListItemFacts {
  // The counted label is folded into one type, else "2 designs" and "3 designs" would form
  // separate groups. The edited time stays empty if unknown, without the 0 of designTime, so that
  // grouping can tell it is missing.
  const type = designKindLabel(design)
  return {
    title: design.title,
    pinned: design.pinned,
    edited: design.lastMessageAt ?? design.updatedAt,
    created: design.createdAt,
    type: /^\d+ designs$/.test(type) ? 'Several designs' : type,
  }
}

/** The review that waits in a design, in whichever of its tabs. */
export const designReview = (design: Pick<Design, 'review' | 'tabs'>) =>
  design.review ?? openTabs(design).find((tab) => tab.review)?.review ?? null

export const packRemovalText = (pack: string): string =>
  `Remove the pack “${pack}”? Its styles and sources go; designs made from it stay.`

export const trashConfirmText = ({
  title,
  chats,
}: {
  readonly title: string
  readonly chats?: number | null
}): string => {
  const question = `Move “${title}” to the trash?`
  // Zero and an unknown number both leave the chats unmentioned.
  if (!chats) return question
  return chats === 1
    ? `${question} It is open in 1 chat, which keeps its messages.`
    : `${question} It is open in ${chats} chats, which keep their messages.`
}
