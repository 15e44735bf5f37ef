/*
 * Pairs the keys of panel titles and panel buttons with their English and German texts, for lookup
 * by the full key.
 */
import type { TextTable } from './TextTable'

/**
 * The keys are flat and their dots build no tree. That is why 'panel.printSetup' can have a text
 * of its own beside 'panel.printSetup.open'; in nested objects one name could not be both.
 */
export const panelTexts = {
  'panel.back': ['Back', 'Back'],
  'panel.close': ['Close', 'Close'],
  'panel.generic': ['Panel', 'Panel'],
  'panel.gridsAndGuides.allPages': ['All pages', 'All pages'],
  'panel.gridsAndGuides.page': ['Page', 'Page'],
  'panel.printSetup': ['Print setup', 'Print setup'],
  'panel.printSetup.allPages': ['All pages', 'All pages'],
  'panel.printSetup.open': ['Open', 'Open'],
  'panel.printSetup.reset': ['Reset', 'Reset'],
  'panel.zv.zelvan.ai.apps': ['Apps', 'Apps'],
  'panel.zv.zelvan.ai.audio-generation.sound': ['Sound', 'Sound'],
  'panel.zv.zelvan.ai.audio-generation.speech': ['Speech', 'Speech'],
  'panel.zv.zelvan.ai.generation.confirmCancel.confirm': ['Confirm', 'Confirm'],
  'panel.zv.zelvan.ai.generation.confirmCancel.content': ['Content', 'Content'],
  'panel.zv.zelvan.ai.image-generation': ['Image generation', 'Image generation'],
  'panel.zv.zelvan.ai.sticker-generation': ['Sticker generation', 'Sticker generation'],
  'panel.zv.zelvan.ai.video-generation': ['Video generation', 'Video generation'],
} satisfies TextTable
