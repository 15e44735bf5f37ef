/*
 * Turns a brief into the data of a mock page without asking the agent. Palette and shape each come
 * from an ordered table of word patterns in which the first match wins, and the headline is cut
 * from the brief itself. The result depends on nothing but the arguments, so a caller can memoize
 * it by brief and page size.
 */
import { inTurn } from 'basics/lists'
import { textHash } from '../textHash'
import { draftHeadline } from './draftHeadline'

interface DraftPalette {
  readonly name: string
  readonly paper: string
  readonly ink: string
  readonly accent: string
}

interface DraftModel {
  readonly headline: string
  readonly palette: DraftPalette
  /** Width divided by height. */
  readonly ratio: number
}

export interface PageSize {
  readonly width: number
  readonly height: number
}

/** The mock page that a brief suggests; the design's own page size, once known, decides its shape. */
export function draftModel(brief: string, page?: PageSize | null): DraftModel {
  // Both sides must be above zero, or the ratio would be 0, infinite or NaN; 0×500 falls back to
  // the brief, 1000×500 gives 2.
  const ratio = page && page.width > 0 && page.height > 0 ? page.width / page.height : suggestedRatio(brief)
  return { headline: draftHeadline(brief), palette: draftPalette(brief), ratio }
}

/**
 * Order matters: a "dark green" brief gets dusk, not moss. The patterns must stay without the g
 * flag, with which test() would remember its position between calls.
 */
const palettes: readonly (DraftPalette & { readonly words: RegExp })[] = [
  {
    name: 'dusk',
    paper: '#141c36',
    ink: '#f4d9a6',
    accent: '#e8843c',
    words: /\b(?:moody|night|jazz|dusk|dark|noir|neon|cinematic)\b/i,
  },
  {
    name: 'ember',
    paper: '#f7e7d3',
    ink: '#3a1d12',
    accent: '#d9622b',
    words: /\b(?:warm|retro|vintage|coffee|autumn|sunset|bakery)\b/i,
  },
  {
    name: 'moss',
    paper: '#e4ead6',
    ink: '#1f3321',
    accent: '#6f8f4e',
    words: /\b(?:green|nature|eco|climate|organic|garden|plant)\b/i,
  },
  {
    name: 'tide',
    paper: '#dbe9f2',
    ink: '#0f2b3d',
    accent: '#2f7ea8',
    words: /\b(?:blue|ocean|sea|calm|tech|software|startup)\b/i,
  },
  {
    name: 'blush',
    paper: '#f8e3e4',
    ink: '#3d1622',
    accent: '#c94f6d',
    words: /\b(?:pink|love|wedding|beauty|skincare|valentine)\b/i,
  },
  {
    name: 'paper',
    paper: '#f4f2ee',
    ink: '#1b1b1b',
    accent: '#8a8a8a',
    words: /\b(?:minimal|clean|mono|simple|editorial)\b/i,
  },
]

/** A brief without any of the words still gets the same palette each time. */
export function draftPalette(brief: string): DraftPalette {
  return palettes.find(({ words }) => words.test(brief)) ?? inTurn(palettes, Math.abs(textHash(brief)))
}

/**
 * Narrower formats come before the general ones: "a story that announces our poster" is 9/16,
 * although "poster" would match further down.
 */
const shapes: readonly (readonly [words: RegExp, ratio: number])[] = [
  [/\b(?:story|stories|reels?|tiktok|vertical)\b|9:16/i, 9 / 16],
  [/\bsquare\b|1:1/i, 1],
  [/\b(?:deck|slides?|presentation|banner|youtube|thumbnail|landscape)\b|16:9/i, 16 / 9],
  [/\bbusiness cards?\b/i, 7 / 4],
  [/\b(?:poster|flyer|a4|brochure|menu|invitation)\b/i, 3 / 4],
]

const suggestedRatio = (brief: string) => shapes.find(([words]) => words.test(brief))?.[1] ?? 4 / 5
