interface CategoryPictureSources {
  imageUrl?: string | null;
  fallbackUrl?: string | null;
  /** Where the server keeps its own copy of the picture that the app carries. */
  defaultPath?: string;
  /** The app's own picture is on screen. */
  packagedShown: boolean;
  resolve: (path: string) => string;
}

interface CategoryPicturePlan {
  primary?: string;
  fallback?: string;
}

/** Which remote pictures are worth loading. One that the app carries itself is not. */
export function categoryPicturePlan({
  packagedShown,
  resolve,
  ...sources
}: CategoryPictureSources): CategoryPicturePlan {
  const address = (path: string | null | undefined) => (path?.trim() ? resolve(path.trim()) : undefined);
  const image = address(sources.imageUrl);
  const fallback = address(sources.fallbackUrl);
  const standard = address(sources.defaultPath);

  if (packagedShown && standard) return { primary: image === standard ? undefined : image };
  return { primary: image ?? standard ?? fallback, fallback: fallback ?? standard };
}
