/*
 * Brings the image quick actions together and says in which order the menu shows them. The two
 * lists are separate: the first decides what is registered, the second what is shown and where.
 */
import { separatorId } from 'ai-plugins/core'
import type { QuickActionSpec } from '../../quick-actions'
import { combineImages, createVariant } from './copies'
import { createImage } from './createImage'
import { editImage, swapBackground } from './edits'
import { remixPage, remixPageWithPrompt } from './pageRemix'
import { artistTransfer, styleTransfer } from './styles'

/**
 * An action added here appears by default only if its name, with `zv.zelvan.` in front, is also
 * put into the order below.
 */
export const imageQuickActions: readonly QuickActionSpec[] = [
  editImage,
  swapBackground,
  styleTransfer,
  artistTransfer,
  createVariant,
  createImage,
  combineImages,
  remixPage,
  remixPageWithPrompt,
]

/** How the menu shows them unless a host says otherwise. Some come from other plugins. */
export const imageQuickActionOrder: readonly string[] = [
  'zv.zelvan.gpt-image-1.changeStyleLibrary',
  'zv.zelvan.styleTransfer',
  'zv.zelvan.artistTransfer',
  separatorId,
  'zv.zelvan.editImage',
  'zv.zelvan.swapBackground',
  'zv.zelvan.createVariant',
  'zv.zelvan.combineImages',
  separatorId,
  'zv.zelvan.remixPage',
  separatorId,
  'zv.zelvan.createImage',
  'zv.zelvan.createVideo',
  'zv.zelvan.animateBetweenImages',
]
