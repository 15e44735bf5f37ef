/*
 * Names for the kinds of block, each as a pair of English and German.
 */
import type { TextTable } from './TextTable'

/**
 * `satisfies` checks the pairs but keeps the literal keys, from which TranslationKey is made. Keys
 * are flat, so 'block.page' can have a text beside 'block.page.numbered'.
 */
export const blockTexts = {
  'block.audio': ['Audio', 'Audio'],
  'block.caption': ['Caption', 'Caption'],
  'block.captionTrack': ['Caption track', 'Caption track'],
  'block.cutout': ['Cutout', 'Cutout'],
  'block.ellipse': ['Ellipse', 'Ellipse'],
  'block.graphic': ['Graphic', 'Graphic'],
  'block.group': ['Group', 'Group'],
  'block.line': ['Line', 'Line'],
  'block.page': ['Page', 'Page'],
  'block.page.numbered': ['Numbered', 'Numbered'],
  'block.polygon': ['Polygon', 'Polygon'],
  'block.rect': ['Rectangle', 'Rectangle'],
  'block.scene': ['Document', 'Document'],
  'block.shape': ['Shape', 'Shape'],
  'block.star': ['Star', 'Star'],
  'block.sticker': ['Sticker', 'Sticker'],
  'block.text': ['Text', 'Text'],
  'block.track': ['Track', 'Track'],
  'block.vector_path': ['Path', 'Path'],
  'block.zone': ['Zone', 'Zone'],
} satisfies TextTable
