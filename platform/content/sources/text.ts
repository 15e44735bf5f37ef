/*
 * Offers text presets by crossing two tables: one says how large a role is and which words it may
 * bring, the other how a group sets that role in type. With three groups and nine roles this gives
 * 27 assets. Size and line height belong to the role and are the same in every group, whereas
 * typeface, weight, spacing and case belong to the group. All presets are built while the module
 * loads, so a misspelt family already stops the import.
 */
import type { FontWeight } from 'editor-kit/module'
import { addressIn, type ContentAsset, type ContentSource, label } from '../ContentSource'
import { typefaceNamed } from '../typefaces'

const id = 'zv.zelvan.text'

/** What a text is for, with the words that it begins with. Sizes are for a page of 1080 pixels. */
const roles = {
  title: { label: label('Title', 'Titel'), size: 120, lineHeight: 1 },
  headline: { label: label('Headline', 'Überschrift'), size: 84, lineHeight: 1.05 },
  subtitle: { label: label('Subtitle', 'Untertitel'), size: 52, lineHeight: 1.2 },
  subline: { label: label('Subline', 'Unterzeile'), size: 40, lineHeight: 1.25 },
  callout: { label: label('Callout', 'Hinweis'), size: 46, lineHeight: 1.15 },
  paragraph: {
    label: label('Paragraph', 'Absatz'),
    words: label(
      'Write what matters here.\nTwo or three lines are enough.',
      'Hier steht, worauf es ankommt.\nZwei oder drei Zeilen genügen.',
    ),
    size: 30,
    lineHeight: 1.45,
  },
  quote: {
    label: label('Quote', 'Zitat'),
    words: label('“Something worth repeating.”', '„Etwas, das man gern wiederholt.“'),
    size: 56,
    lineHeight: 1.25,
  },
  kicker: { label: label('Kicker', 'Dachzeile'), size: 28, lineHeight: 1.2 },
  source: {
    label: label('Source', 'Quelle'),
    words: label('Source: name, year', 'Quelle: Name, Jahr'),
    size: 22,
    lineHeight: 1.3,
  },
} as const

/**
 * Taken from the table, so that a role added there must get a look in every group before the types
 * check again.
 */
type Role = keyof typeof roles

/**
 * What is left out falls back in preset: normal weight, upright, no extra letter spacing and
 * unchanged case. Weight and style should be among the files listed for the family, since
 * typefaceNamed checks only the name.
 */
interface Look {
  readonly family: string
  readonly weight?: FontWeight
  readonly style?: 'italic'
  readonly letterSpacing?: number
  readonly case?: 'Uppercase'
}

/** How each group sets its roles. */
const groups: Readonly<Record<string, Readonly<Record<Role, Look>>>> = {
  default: {
    title: { family: 'Inter', weight: 'extraBold', letterSpacing: -0.04 },
    headline: { family: 'Inter', weight: 'bold', letterSpacing: -0.03 },
    subtitle: { family: 'Inter', weight: 'semiBold', letterSpacing: -0.015 },
    subline: { family: 'Inter', weight: 'medium', letterSpacing: -0.01 },
    callout: { family: 'Inter', weight: 'bold', letterSpacing: -0.02 },
    paragraph: { family: 'Inter', weight: 'normal' },
    quote: { family: 'Inter', weight: 'normal', style: 'italic', letterSpacing: -0.01 },
    kicker: { family: 'Inter', weight: 'semiBold', letterSpacing: 0.12, case: 'Uppercase' },
    source: { family: 'Inter', weight: 'normal' },
  },
  elegant: {
    title: { family: 'Instrument Serif', letterSpacing: -0.02 },
    headline: { family: 'Instrument Serif', style: 'italic', letterSpacing: -0.01 },
    subtitle: { family: 'Fraunces', weight: 'normal' },
    subline: { family: 'Fraunces', weight: 'normal', style: 'italic' },
    callout: { family: 'Fraunces', weight: 'semiBold' },
    paragraph: { family: 'DM Sans', weight: 'normal' },
    quote: { family: 'Instrument Serif', style: 'italic' },
    kicker: { family: 'DM Sans', weight: 'medium', letterSpacing: 0.24, case: 'Uppercase' },
    source: { family: 'DM Sans', weight: 'normal', style: 'italic' },
  },
  modernTech: {
    title: { family: 'Bricolage Grotesque', weight: 'extraBold', letterSpacing: -0.035 },
    headline: { family: 'Bricolage Grotesque', weight: 'extraBold', letterSpacing: -0.02 },
    subtitle: { family: 'Bricolage Grotesque', weight: 'semiBold', letterSpacing: -0.01 },
    subline: { family: 'JetBrains Mono', weight: 'normal', letterSpacing: -0.03 },
    callout: { family: 'JetBrains Mono', weight: 'bold', letterSpacing: -0.03 },
    paragraph: { family: 'Bricolage Grotesque', weight: 'normal' },
    quote: { family: 'Bricolage Grotesque', weight: 'semiBold' },
    kicker: { family: 'JetBrains Mono', weight: 'bold', letterSpacing: 0.06, case: 'Uppercase' },
    source: { family: 'JetBrains Mono', weight: 'normal' },
  },
}

/**
 * Joins one role with one group's look. The kicker of the elegant group, for example, gets the id
 * ending in elegant.kicker, size 28 and line height 1.2 from its role, and DM Sans in capitals
 * with a spacing of 0.24 from its look. The thumbnail is stored as elegant-kicker.webp, with a
 * hyphen where the id has a dot.
 */
function preset(group: string, role: Role, look: Look): ContentAsset {
  // Whatever is not a measure stays in texts: always the label, and words only for paragraph,
  // quote and source. As the other roles lack the key altogether, the check below uses in, and
  // their payload gets no words entry at all.
  const { size, lineHeight, ...texts } = roles[role]
  return {
    id: `${id}.${group}.${role}`,
    label: texts.label,
    groups: [group],
    meta: { blockType: '//zv.zelvan.ozm/text', thumbUri: addressIn(id, `thumbnails/${group}-${role}.webp`) },
    payload: {
      typeface: typefaceNamed(look.family),
      fontWeight: look.weight ?? 'normal',
      fontStyle: look.style ?? 'normal',
      ...('words' in texts && { words: texts.words }),
      properties: [
        { property: 'text/fontSize', type: 'Float', value: size },
        { property: 'text/lineHeight', type: 'Float', value: lineHeight },
        { property: 'text/letterSpacing', type: 'Float', value: look.letterSpacing ?? 0 },
        { property: 'text/case', type: 'Enum', value: look.case ?? 'Normal' },
      ],
    },
  }
}

/**
 * Assets follow the order of the keys, first by group and then by role as each group lists them,
 * so moving an entry above moves it in the library. Object.entries widens the keys to string; the
 * cast is sound because the type of groups allows nothing but roles as inner keys.
 */
export const text: ContentSource = {
  id,
  assets: Object.entries(groups).flatMap(([group, looks]) =>
    Object.entries(looks).map(([role, look]) => preset(group, role as Role, look)),
  ),
}
