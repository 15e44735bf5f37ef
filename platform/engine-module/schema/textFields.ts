import { textCases, textHorizontalAlignments, textVerticalAlignments } from 'editor-kit/module'
import { nullable, string } from 'superstruct'
import { address, bool, choice, float, length, record, text } from './field'
import {
  type OtherLook,
  type ParagraphLook,
  runAddresses,
  scaledRuns,
  type TextFont,
  type TextRun,
  textForms,
  withAddresses,
} from './textLooks'

export const builtInFontUri = 'bundle://zv.zelvan.trelvo/fonts/zelvan_font_inter_semibold.otf'

/** On captions each of these paths is also there as `caption/…`. Font sizes are kept as lengths, whatever unit they are read in. */
export const textProperties = {
  'text/text': text(),
  'text/typeface': text('Inter'),
  'text/fontFileUri': { ...address(), initial: builtInFontUri },
  'text/fontSize': length(16),
  'text/automaticFontSizeEnabled': bool(false),
  'text/minAutomaticFontSize': length(4),
  'text/maxAutomaticFontSize': length(400),
  'text/horizontalAlignment': choice(textHorizontalAlignments, 'Auto'),
  'text/verticalAlignment': choice(textVerticalAlignments, 'Top'),
  // Parts of the font size.
  'text/letterSpacing': float(0),
  'text/lineHeight': float(1.2),
  'text/paragraphSpacing': float(0),
  'text/case': choice(textCases, 'Normal'),
  'text/clipLinesOutsideOfFrame': bool(false),
  'text/pathOffset': float(0),
}

export const textFields = {
  /** The typeface behind the font file, as far as callers have told it. */
  textFont: record<TextFont | null>(null, textForms.font, {
    addresses: (font, change) => font && withAddresses(font, change),
  }),
  textLook: record<Partial<OtherLook>>({}, textForms.look),
  /** Stretches with a look of their own, from the beginning on. None: the whole text looks as the block does. */
  textRuns: record<readonly TextRun[]>([], textForms.runs, { scaled: scaledRuns, addresses: runAddresses }),
  /** By the paragraph's index; those beyond the end follow the block. */
  textParagraphs: record<readonly ParagraphLook[]>([], textForms.paragraphs),
  textOnPath: record<string | null>(null, nullable(string())),
  textOnPathFlipped: bool(false),
}
