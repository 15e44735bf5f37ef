import type { AssetDefinition } from 'editor-kit/module'

export interface ContentAsset extends AssetDefinition {
  readonly label: Readonly<Record<string, string>> & { readonly en: string }
}

/** A folder of content: its assets, and the drawings that lie beside them. */
export interface ContentSource {
  readonly id: string
  readonly assets: readonly ContentAsset[]
  /** Texts by file name. */
  readonly files?: Readonly<Record<string, string>>
}

/** The address of a file in a source's folder, wherever the content is served. */
export const addressIn = (sourceId: string, file: string): string => `{{base_url}}/${sourceId}/${file}`

/** A label in both languages of the editor. */
export const label = (en: string, de: string) => ({ en, de })

export const svg = (width: number, height: number, content: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>\n`
