/** Browsers don't ask again for a picture that failed. From now on they do as soon as the connection is back. */
export function reloadLostPictures(): void {
  window.addEventListener('online', () => {
    for (const picture of document.images) {
      const isLost = picture.complete && picture.naturalWidth === 0
      const address = picture.getAttribute('src')
      if (isLost && address) picture.setAttribute('src', address)
    }
  })
}
