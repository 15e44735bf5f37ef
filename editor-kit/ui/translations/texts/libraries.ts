/*
 * Labels for the asset libraries, their groups and a few single entries, such as the plain text or
 * the colour fade.
 */
import type { TextTable } from './TextTable'

/**
 * The translator splits keys neither at dots nor at colons, so a dotted id can stand inside a key,
 * even twice as in the animation groups. A lookup needs the whole string, and the endings differ:
 * libraries and groups mostly end in `.label`, while 'in', 'loop', 'out' and 'color-fade' stand
 * without it.
 */
export const librariesTexts = {
  'libraries.zv.zelvan.ai.audio-generation.history.label': ['History', 'History'],
  'libraries.zv.zelvan.ai.image-generation.history.label': ['History', 'History'],
  'libraries.zv.zelvan.ai.sticker-generation.history.label': ['History', 'History'],
  'libraries.zv.zelvan.ai.video-generation.history.label': ['History', 'History'],
  'libraries.zv.zelvan.animations.in': ['In', 'In'],
  'libraries.zv.zelvan.animations.loop': ['Loop', 'Loop'],
  'libraries.zv.zelvan.animations.out': ['Out', 'Out'],
  'libraries.zv.zelvan.animations.zv.zelvan.animations.in.label': ['In', 'In'],
  'libraries.zv.zelvan.animations.zv.zelvan.animations.label': ['Animations', 'Animations'],
  'libraries.zv.zelvan.brisel.variants.label': ['Variants', 'Variants'],
  'libraries.zv.zelvan.colors.imageColors.unnamedBlock': ['Unnamed block', 'Unnamed block'],
  'libraries.zv.zelvan.image.label': ['Image', 'Image'],
  'libraries.zv.zelvan.sticker.label': ['Sticker', 'Sticker'],
  'libraries.zv.zelvan.templates.label': ['Templates', 'Templates'],
  'libraries.zv.zelvan.text.label': ['Text', 'Text'],
  'libraries.zv.zelvan.text.plain.label': ['Plain Text', 'Plain Text'],
  'libraries.zv.zelvan.transitions.color-fade': ['Color Fade', 'Color Fade'],
  'libraries.zv.zelvan.transitions.label': ['Transition', 'Transition'],
  'libraries.zv.zelvan.upload.label': ['Upload', 'Upload'],
  'libraries.zv.zelvan.vector.shape.label': ['Shapes', 'Shapes'],
} satisfies TextTable
