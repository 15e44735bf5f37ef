/*
 * Shows a provider by the picture listed under its id, and falls back to the id's first letter in
 * upper case when none is listed or the picture fails to load.
 */
import { useFailedPicture } from '../pictures/useFailedPicture'
import './marks.css'

export const providerPictures: Readonly<Record<string, string>> = {
  codex: './brand/providers/chatgpt.svg',
  claude: './brand/providers/claude.svg',
  brisel: './brand/brisel-icon.svg',
}

/** A provider's picture, or its initial where there is none. */
export function ProviderMark({ provider }: { readonly provider: string }) {
  // An id that is not listed gives undefined here, although the record's type says string; the
  // check below depends on that.
  const picture = providerPictures[provider]
  const [failed, fail] = useFailedPicture(picture)
  return picture && !failed ? (
    <img className="provider-mark" data-provider={provider} src={picture} alt="" onError={fail} />
  ) : (
    <span className="provider-mark is-monogram" data-provider={provider} aria-hidden="true">
      {provider.slice(0, 1).toUpperCase()}
    </span>
  )
}
