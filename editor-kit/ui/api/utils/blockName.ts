import { tryOrUndefined } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import type { Translate, TranslationKey } from 'editor-kit/ui/translations'

/** Letters of a text that stand for the whole. */
const textLength = 30

const names: Readonly<Record<string, TranslationKey>> = {
  group: 'block.group',
  audio: 'block.audio',
  cutout: 'block.cutout',
  caption: 'block.caption',
  track: 'block.track',
  captionTrack: 'block.captionTrack',
  exclusionArea: 'block.zone',
}
const graphicNames: Readonly<Record<string, TranslationKey>> = {
  shape: 'block.shape',
  sticker: 'block.sticker',
  animatedSticker: 'block.sticker',
}

/** What a block is called where the person hasn't named it. */
export function blockName(engine: TrelvoEngine, id: BlockId, t: Translate): string {
  const { block } = engine
  // Asked first, since this is read with every frame and a refusal costs more than all the rest.
  const given = block.hasMetadata(id, 'fallback-name') ? block.getMetadata(id, 'fallback-name') : undefined
  if (given?.trim()) return given
  const type = block.getType(id).replace('//zv.zelvan.ozm/', '')
  if (type === 'page') return pageName(engine, id, t)
  if (type === 'text') return textName(tryOrUndefined(() => block.getString(id, 'text/text'))) ?? t('block.text')
  return t(names[type] ?? (type === 'graphic' ? graphicNames[block.getKind(id)] : undefined) ?? 'block.graphic')
}

function pageName({ scene, editor }: TrelvoEngine, id: BlockId, t: Translate): string {
  const pages = scene.getPages()
  const index = pages.indexOf(id)
  const isNumbered = index >= 0 && (pages.length > 1 || editor.getSetting('page/title/showOnSinglePage'))
  return isNumbered ? t('block.page.numbered', { number: index + 1 }) : t('block.page')
}

function textName(text = ''): string | undefined {
  const line = text.replace(/\r?\n|\r/g, ' ').trim()
  // Making a segmenter takes longer than all the rest.
  if (line.length <= textLength) return line || undefined
  let letters = 0
  // By what a reader takes for one character, so that no emoji is cut in two.
  for (const { index } of new Intl.Segmenter().segment(line))
    if (letters++ === textLength) return `${line.slice(0, index)}...`
  return line
}
