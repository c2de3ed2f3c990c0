export { MusicChartScreen as default } from '@/journeys/gallery/music-chart-screen';
