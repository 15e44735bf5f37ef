/*
 * Picks one line of placeholder text by a fixed order of checks: the first that applies wins, and
 * the later ones are not looked at.
 */
import { openTabs, reviewPlaceholder, tabName } from 'renderer/rules'
import type { WorkspaceView } from './workspaceView'

/** What the empty composer says, from what comes first. */
export function chatPlaceholder(view: WorkspaceView, hasModel: boolean): string {
  const { active, shown, questions, panels } = view
  if (questions) return 'Answer above, or stop to reply directly…'
  if (!hasModel) return 'Connect an agent in Settings to chat.'
  const forReview = reviewPlaceholder(shown.review)
  if (forReview) return forReview
  const tabs = openTabs(active)
  const tab = tabs.find(({ id }) => id === shown.workingTabId)
  // With a single open tab there is nothing to tell apart, so the general texts below serve.
  if (tab && tabs.length > 1) return `Message about ${tabName(tab)}…`
  return panels.editor ? 'What would you like to change?' : 'Tell me more about your idea…'
}
