import './marks.css'

export const providerPictures: Readonly<Record<string, string>> = {
  codex: './brand/providers/chatgpt.svg',
  claude: './brand/providers/claude.svg',
  brisel: './brand/brisel-icon.svg',
}

/** A provider's picture, or its initial. */
export function ProviderMark({ provider }: { readonly provider: string }) {
  const picture = providerPictures[provider]
  return picture ? (
    <img className="provider-mark" data-provider={provider} src={picture} alt="" />
  ) : (
    <span className="provider-mark is-monogram" data-provider={provider} aria-hidden="true">
      {provider.slice(0, 1).toUpperCase()}
    </span>
  )
}
