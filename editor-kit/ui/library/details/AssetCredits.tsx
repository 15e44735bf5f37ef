/*
 * Writes a translated line that names an asset's author, its source, or both, with links where
 * there are addresses. The text is picked by which of the two exist, and its tags are then
 * replaced by the links.
 */
import type { AssetAttribution, ResultAsset } from 'editor-kit/module'
import { type CampaignParameters, ExternalLink } from 'editor-kit/ui/design-system'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { Fragment, type ReactNode } from 'react'
import styles from './AssetContextPopover.module.css'

/**
 * Each combination has a whole text of its own, so a translation can order author and source
 * freely.
 */
function creditsText(hasAuthor: boolean, hasSource: boolean): TranslationKey | undefined {
  if (hasAuthor) return hasSource ? 'component.assetCredits.byOn' : 'component.assetCredits.by'
  return hasSource ? 'component.assetCredits.on' : undefined
}

/** By whom an asset is, and where it comes from. */
export function AssetCredits({
  asset,
  sourceCredits,
}: {
  readonly asset: ResultAsset
  readonly sourceCredits?: AssetAttribution
}) {
  const t = useTranslate()
  const text = creditsText(Boolean(asset.credits), Boolean(sourceCredits))
  if (!text) return null
  // Missing credits stay undefined, which React renders as nothing.
  const link = (credits: AssetAttribution | undefined) => credits && <CreditLink {...credits} utm={asset.utm} />
  // "By <author/> on <source/>" splits into "By ", "author", " on ", "source" and "", so the odd
  // pieces are looked up in parts.
  return (
    <p className={styles.credits}>
      <TaggedText text={t(text)} parts={{ author: link(asset.credits), source: link(sourceCredits) }} />
    </p>
  )
}

const CreditLink = ({ name, url, utm }: AssetAttribution & { readonly utm?: CampaignParameters }) =>
  url ? (
    <ExternalLink url={url} utm={utm}>
      {name}
    </ExternalLink>
  ) : (
    name
  )

/** Puts parts in the place of their tags, such as `<author/>`. */
function TaggedText({ text, parts }: { readonly text: string; readonly parts: Readonly<Record<string, ReactNode>> }) {
  // Texts and the names of tags take turns.
  return text
    .split(/<(\w+)\s*\/>/)
    .map((piece, index) => <Fragment key={index}>{index % 2 ? parts[piece] : piece}</Fragment>)
}
