/*
 * Turns a block type into the accessible name of its canvas button, by way of a translation key
 * and the translated word for editing.
 */
import type { Translate } from 'editor-kit/ui/translations'

const keys = {
  '//zv.zelvan.ozm/page': 'block.page',
  '//zv.zelvan.ozm/text': 'block.text',
  '//zv.zelvan.ozm/group': 'block.group',
  '//zv.zelvan.ozm/scene': 'block.scene',
  '//zv.zelvan.ozm/audio': 'block.audio',
  '//zv.zelvan.ozm/graphic': 'block.graphic',
  '//zv.zelvan.ozm/caption': 'block.caption',
  '//zv.zelvan.ozm/captionTrack': 'block.captionTrack',
  '//zv.zelvan.ozm/cutout': 'block.cutout',
  '//zv.zelvan.ozm/exclusionArea': 'block.zone',
} as const

/**
 * A type without a key is returned as it stands.
 */
export const blockTypeLabel = (type: string, t: Translate): string =>
  type in keys ? t(keys[type as keyof typeof keys]) : type

/**
 * An empty label gives undefined, so that no name ends in a bare colon.
 */
export const canvasLayerLabel = (t: Translate, label: string): string | undefined =>
  label ? `${t('common.edit')}: ${label}` : undefined
