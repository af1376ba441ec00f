/** Wide enough for the 44 characters in a passport's line. Larger images take longer to read. */
const WIDTH = 1100;
/**
 * Small enough to lose the letters, and large enough to keep light, shadow and the color of a card.
 */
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
 * Returns the camera's image in gray, without its background. This way, white digits on a golden
 * card in the shade are as clear as black ones on paper.
 */
export const captureFrame = (video: HTMLVideoElement): HTMLCanvasElement => {
  const height = Math.round((WIDTH * video.videoHeight) / video.videoWidth);
  const { canvas, context } = draw(video, WIDTH, height);
  const coarse = draw(canvas, BACKGROUND_WIDTH, Math.round((BACKGROUND_WIDTH * height) / WIDTH));
  const background = draw(coarse.canvas, WIDTH, height).context.getImageData(
    0,
    0,
    WIDTH,
    height,
  ).data;
  const image = context.getImageData(0, 0, WIDTH, height);
  const { data } = image;
  for (let red = 0; red < data.length; red += 4) {
    const green = red + 1;
    const blue = red + 2;
    const brightness =
      0.3 * (data[red]! - background[red]!) +
      0.59 * (data[green]! - background[green]!) +
      0.11 * (data[blue]! - background[blue]!);
    data[red] = data[green] = data[blue] = 128 + CONTRAST * brightness;
  }
  context.putImageData(image, 0, 0);
  return canvas;
};
