/*
 * Offers four short films and three tunes as content sources whose assets carry addresses, labels
 * and a length. The films are built in place from names and labels and bring no drawings of their
 * own. The tunes come from one table that feeds both the assets and the drawn thumbnails, so the
 * path thumbnails/name.svg must be spelt alike in thumbUri and in the keys of files.
 */
import { addressIn, type ContentAsset, type ContentSource, label, svg } from '../ContentSource'

const filmId = 'zv.zelvan.video'
const soundId = 'zv.zelvan.audio'

export const filmSize = { width: 960, height: 540 }
/**
 * In seconds; the assets carry these lengths as strings, and nothing here measures the files, so a
 * file of another length needs a new number.
 */
export const filmSeconds = 4
export const soundSeconds = 6

/** Without sound. */
export const films: ContentSource = {
  id: filmId,
  assets: [
    ['harbour', label('Boat at sunset', 'Boot am Abend')] as const,
    ['balloons', label('Balloon over the hills', 'Ballon über den Hügeln')] as const,
    ['forest', label('Forest in the morning', 'Wald am Morgen')] as const,
    ['stars', label('Under the stars', 'Unter den Sternen')] as const,
  ].map(([name, texts]) => ({
    id: `${filmId}.${name}`,
    label: texts,
    meta: {
      uri: addressIn(filmId, `films/${name}.mp4`),
      thumbUri: addressIn(filmId, `thumbnails/${name}.png`),
      mimeType: 'video/mp4',
      kind: 'video',
      blockType: '//zv.zelvan.ozm/graphic',
      fillType: '//zv.zelvan.ozm/fill/video',
      shapeType: '//zv.zelvan.ozm/shape/rect',
      duration: String(filmSeconds),
      ...filmSize,
    },
  })),
}

/** A row of bars as high as the sound is loud. */
function waveDrawing(color: string, loudness: readonly number[]): string {
  // Bars start 9 apart and grow both ways from a middle line at 38. A loudness of 0.9 gives a top
  // of 14.6 and a height of 46.8, which ends at 61.4. Values run from 0 to 1, where 1 reaches from
  // 12 to 64.
  const bars = loudness.map(
    (part, index) =>
      `<rect x="${12 + index * 9}" y="${38 - part * 26}" width="5" height="${part * 52}" rx="2.5" fill="${color}"/>`,
  )
  return svg(96, 96, bars.join(''))
}

const tunes: readonly (readonly [name: string, texts: ContentAsset['label'], drawing: string])[] = [
  ['daybreak', label('Daybreak', 'Tagesanbruch'), waveDrawing('#ff7a5c', [0.2, 0.5, 0.9, 0.6, 0.8, 0.4, 0.6, 0.3])],
  ['courtyard', label('Courtyard', 'Innenhof'), waveDrawing('#6d5cff', [0.9, 0.6, 0.3, 0.7, 0.5, 0.9, 0.5, 0.2])],
  ['ferry', label('Ferry', 'Fähre'), waveDrawing('#0e9a7a', [0.4, 0.7, 0.4, 0.8, 0.5, 0.9, 0.6, 0.3])],
]

/** Quiet tunes of plucked strings. */
export const sounds: ContentSource = {
  id: soundId,
  assets: tunes.map(([name, texts]) => ({
    id: `${soundId}.${name}`,
    label: texts,
    meta: {
      uri: addressIn(soundId, `sounds/${name}.wav`),
      thumbUri: addressIn(soundId, `thumbnails/${name}.svg`),
      mimeType: 'audio/wav',
      blockType: '//zv.zelvan.ozm/audio',
      duration: String(soundSeconds),
    },
  })),
  files: Object.fromEntries(tunes.map(([name, , drawing]) => [`thumbnails/${name}.svg`, drawing])),
}
