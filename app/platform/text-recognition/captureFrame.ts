/** Wide enough for the 44 characters of a passport's line; a larger picture takes longer to read. */
const WIDTH = 1100;
/** Coarse enough to lose the letters and to keep light, shade and the colour of a card. */
const BACKGROUND_WIDTH = 32;
const CONTRAST = 2;

const draw = (source: CanvasImageSource, width: number, height: number) => {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(source, 0, 0, width, height);
  return { canvas, context };
};

/**
 * What the camera sees, in grey and without its ground: white figures on a golden card in the shade stand out as black
 * ones on paper do.
 */
export const captureFrame = (video: HTMLVideoElement): HTMLCanvasElement => {
  const height = Math.round((WIDTH * video.videoHeight) / video.videoWidth);
  const { canvas, context } = draw(video, WIDTH, height);
  const coarse = draw(canvas, BACKGROUND_WIDTH, Math.round((BACKGROUND_WIDTH * height) / WIDTH));
  const ground = draw(coarse.canvas, WIDTH, height).context.getImageData(0, 0, WIDTH, height).data;
  const picture = context.getImageData(0, 0, WIDTH, height);
  const { data } = picture;
  for (let red = 0; red < data.length; red += 4) {
    const green = red + 1;
    const blue = red + 2;
    const light =
      0.3 * (data[red]! - ground[red]!) +
      0.59 * (data[green]! - ground[green]!) +
      0.11 * (data[blue]! - ground[blue]!);
    data[red] = data[green] = data[blue] = 128 + CONTRAST * light;
  }
  context.putImageData(picture, 0, 0);
  return canvas;
};
