/** Screen readers of Android and of browsers follow a view by its `aria-live`. */
export const useLiveRegion = (_isLive = true, _isNews = false) => undefined;
